import { observable } from 'mobx';
import { getStore } from '@/core/stores/useStore';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import type { FormController } from './FormController';
import { JobTitleSkillsMap } from './JobTitleSkillsMap';
import { skillOf } from './SkillChips';

/** The requirement chips of the title, else of the sector, with those of the job post selected. */
export function takeRequirements(form: FormController): ChipItem[] {
  const { formInputJson, skillsData } = form;
  const ofTitle = getStore(JobTitleSkillsMap).getRequiredSkillsFromTitle(formInputJson.job_title);
  const chips = ofTitle?.length ? ofTitle : observable(form.getRequiredSkillsFromIndustry());
  const required = formInputJson.skills_required.map(({ value }) => value);
  for (const chip of chips) if (required.includes(skillOf(chip))) chip.isSelected = true;
  form.getSkills(skillsData, chips);
  return chips;
}
