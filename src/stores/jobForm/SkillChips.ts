import { observableRef } from 'mobx';
import { observeFields } from '@/core/stores/observeFields';
import { getStore } from '@/core/stores/useStore';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import type { JobPostRecord } from './JobPostRecord';
import { JobTitleSkillsMap } from './JobTitleSkillsMap';

/** Chips by sector and group. The first group holds skills, the second one requirements. */
export type SectorSkills = Record<string, Record<string, Record<string, unknown>>>;

/** The value of a chip in the job post. The requirements of a title have no key, so their label is stored. */
export const skillOf = ({ key, title }: ChipItem): string => String(key || title);

/** Chips for the skills and requirements of a title or its sector. Those that the job post has are selected. */
export class SkillChips {
  sectorSkill: SectorSkills | null = null;

  readonly #job: JobPostRecord;

  constructor(job: JobPostRecord) {
    this.#job = job;
    observeFields(this, { sectorSkill: observableRef });
  }

  get #titles(): JobTitleSkillsMap {
    return getStore(JobTitleSkillsMap);
  }

  /** The skills of the title or, if it has none, of the sector. */
  get skillsData(): ChipItem[] {
    const ofTitle = this.#titles.getSkillSetsFromTitle(this.#job.formInputJson.job_title);
    return this.#withSelection(ofTitle.length ? ofTitle : this.getSkillsFromIndustryDropDown());
  }

  /** The requirements of the title or, if it has none, of the sector. */
  get requirementsData(): ChipItem[] {
    const ofTitle = this.#titles.getRequiredSkillsFromTitle(this.#job.formInputJson.job_title);
    return this.#withSelection(ofTitle?.length ? ofTitle : this.getRequiredSkillsFromIndustry());
  }

  /** Skills that are added to the job post without asking. Only titles with chips of their own have them. */
  get autoAppliedSkillsData(): { key: string }[] {
    const { job_title } = this.#job.formInputJson;
    const hasOwnChips =
      this.#titles.getSkillSetsFromTitle(job_title).length > 0 &&
      Boolean(this.#titles.getRequiredSkillsFromTitle(job_title)?.length);
    return hasOwnChips ? this.#titles.getAutoAppliedSkills(job_title) : [];
  }

  getSkillsFromIndustryDropDown(): ChipItem[] {
    return this.#chipsOfSector(0);
  }

  getRequiredSkillsFromIndustry(): ChipItem[] {
    return this.#chipsOfSector(1);
  }

  /** Stores the selected chips in the job post. Skills without a chip stay in it. */
  getSkills(skills: ChipItem[] = [], requirements: ChipItem[] = []): void {
    const record = this.#job.formInputJson;
    const chips = [...skills, ...requirements];
    const offered = new Set(chips.map(skillOf));
    const ticked = chips.filter(({ isSelected }) => isSelected).map(skillOf);
    record.skills_required = [
      ...record.skills_required.filter(({ value }) => !offered.has(value)),
      ...[...new Set(ticked)].map((value) => ({ value, type: 'industry' as const })),
    ];
  }

  /**
   * Call this after a change of title or sector. Removes the chips that are no longer offered: nobody could see or
   * deselect them. Skills of the newer form are always shown, so they only go with another sector than `formerSector`,
   * unless they were typed. `formerSector` is empty if a draft was left before the sector of its new title was chosen.
   */
  dropFormerSkills(formerSector = this.#job.formInputJson.industry): void {
    const record = this.#job.formInputJson;
    // The sector of an unknown title is empty until the employer chooses it.
    if (!record.industry) return;
    const offered = new Set([...this.skillsData, ...this.requirementsData].map(skillOf));
    record.skills_required = record.skills_required.filter(({ value }) => offered.has(value));
    if (formerSector !== record.industry) record.skills_v2 = record.skills_v2.filter(({ is_custom }) => is_custom);
  }

  #withSelection(chips: ChipItem[]): ChipItem[] {
    const skills = new Set(this.#job.formInputJson.skills_required.map(({ value }) => value));
    return chips.map((chip) => ({ ...chip, isSelected: skills.has(skillOf(chip)) }));
  }

  #chipsOfSector(group: 0 | 1): ChipItem[] {
    const groups = Object.values(this.sectorSkill?.[this.#job.formInputJson.industry] ?? {});
    return Object.keys(groups[group] ?? {}).map((key) => ({ key, title: key, isSelected: false }));
  }
}
