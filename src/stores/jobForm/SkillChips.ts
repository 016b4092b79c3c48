import { observableRef } from 'mobx';
import { observeFields } from '@/core/stores/observeFields';
import { getStore } from '@/core/stores/useStore';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import type { RequiredSkill } from './jobPost';
import type { JobPostRecord } from './JobPostRecord';
import { JobTitleSkillsMap } from './JobTitleSkillsMap';

/** Chips by sector and group; the first group are skills, the second requirements. */
export type SectorSkills = Record<string, Record<string, Record<string, unknown>>>;

/** What stands in the job post for a chip: requirements of a title have no key. */
export const skillOf = ({ key, title }: ChipItem): string => String(key || title);

const required = (value: string): RequiredSkill => ({ value, type: 'industry' });

/** The skills to tick for a title, or for its sector. */
export class SkillChips {
  sectorSkill: SectorSkills | null = null;
  skillsData: ChipItem[] = [];
  /** They go along with every post of the title, without a chip. */
  autoAppliedSkillsData: { key: string }[] = [];

  readonly #job: JobPostRecord;

  constructor(job: JobPostRecord) {
    this.#job = job;
    observeFields(this, { sectorSkill: observableRef });
  }

  /** The chips of the title, else of the sector. */
  resetSkills(): void {
    const titles = getStore(JobTitleSkillsMap);
    const { job_title } = this.#job.formInputJson;
    this.skillsData = titles.getSkillSetsFromTitle(job_title);
    this.autoAppliedSkillsData = titles.getAutoAppliedSkills(job_title);
    if (!this.skillsData.length) this.getSkillsFromIndustryDropDown();
  }

  getSkillsFromIndustryDropDown(): ChipItem[] {
    this.autoAppliedSkillsData = [];
    this.skillsData = this.#chipsOfSector(0);
    return this.skillsData;
  }

  /** The requirement chips of the sector. */
  getRequiredSkillsFromIndustry(): ChipItem[] {
    this.autoAppliedSkillsData = [];
    return this.#chipsOfSector(1);
  }

  /** Selects the skill chips that the job post has already. */
  selectRequiredSkills(): void {
    const skills = new Set(this.#job.formInputJson.skills_required.map(({ value }) => value));
    for (const chip of this.skillsData) chip.isSelected = skills.has(skillOf(chip));
  }

  /** Takes the selected chips into the record. A loaded job for which there are none keeps its own skills. */
  getSkills(skills: ChipItem[] = [], requirements: ChipItem[] = []): void {
    const chips = [...skills, ...requirements];
    if (this.#job.editData && !chips.length) return;
    this.#job.formInputJson.skills_required = [
      ...chips.filter(({ isSelected }) => isSelected).map(skillOf),
      ...this.autoAppliedSkillsData.map(({ key }) => key),
    ].map(required);
  }

  #chipsOfSector(group: 0 | 1): ChipItem[] {
    const groups = Object.values(this.sectorSkill?.[this.#job.formInputJson.industry] ?? {});
    return Object.keys(groups[group] ?? {}).map((key) => ({ key, title: key, isSelected: false }));
  }
}
