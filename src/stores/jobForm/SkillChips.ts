import { observableRef } from 'mobx';
import { observeFields } from '@/core/stores/observeFields';
import { getStore } from '@/core/stores/useStore';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import type { JobPostRecord } from './JobPostRecord';
import { JobTitleSkillsMap } from './JobTitleSkillsMap';

/** Chips by sector and group; the first group are skills, the second requirements. */
export type SectorSkills = Record<string, Record<string, Record<string, unknown>>>;

/** What stands in the job post for a chip: requirements of a title have no key. */
export const skillOf = ({ key, title }: ChipItem): string => String(key || title);

/** The skills and requirements to tick for a title, or for its sector. The record says which of them are ticked. */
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

  /** The skills of the title, else of the sector. */
  get skillsData(): ChipItem[] {
    const ofTitle = this.#titles.getSkillSetsFromTitle(this.#job.formInputJson.job_title);
    return this.#ticked(ofTitle.length ? ofTitle : this.getSkillsFromIndustryDropDown());
  }

  /** The requirements of the title, else of the sector. */
  get requirementsData(): ChipItem[] {
    const ofTitle = this.#titles.getRequiredSkillsFromTitle(this.#job.formInputJson.job_title);
    return this.#ticked(ofTitle?.length ? ofTitle : this.getRequiredSkillsFromIndustry());
  }

  /** They go along with every post of a title that has chips of its own, without one for them. */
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

  /** Takes what is ticked into the record, in which skills without a chip stay. */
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

  /** For another title: what was proposed for the former one goes with it, unless this one has it, too. */
  dropFormerSkills(): void {
    const record = this.#job.formInputJson;
    const offered = new Set([...this.skillsData, ...this.requirementsData].map(skillOf));
    record.skills_required = record.skills_required.filter(({ value }) => offered.has(value));
    record.skills_v2 = record.skills_v2.filter(({ is_custom }) => is_custom);
  }

  #ticked(chips: ChipItem[]): ChipItem[] {
    const skills = new Set(this.#job.formInputJson.skills_required.map(({ value }) => value));
    return chips.map((chip) => ({ ...chip, isSelected: skills.has(skillOf(chip)) }));
  }

  #chipsOfSector(group: 0 | 1): ChipItem[] {
    const groups = Object.values(this.sectorSkill?.[this.#job.formInputJson.industry] ?? {});
    return Object.keys(groups[group] ?? {}).map((key) => ({ key, title: key, isSelected: false }));
  }
}
