import { observeFields } from '@/core/stores/observeFields';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import type { JobPostRecord } from './JobPostRecord';

/** Chips by sector and group; the first group are skills, the second requirements. */
export type SectorSkills = Record<string, Record<string, Record<string, unknown>>>;

/** The skills to tick for a title, or for its sector. */
export class SkillChips {
  sectorSkill: SectorSkills | null = null;
  skillsData: ChipItem[] = [];
  /** They go along with every post of the title, without a chip. */
  autoAppliedSkillsData: { key: string }[] = [];

  constructor(_job: JobPostRecord) {
    observeFields(this);
  }

  /** The chips of the title, else of the sector. */
  resetSkills(): void {
    throw new Error('Not built yet');
  }

  getSkillsFromIndustryDropDown(): ChipItem[] {
    throw new Error('Not built yet');
  }

  /** The sector's requirement chips. */
  getRequiredSkillsFromIndustry(): ChipItem[] {
    throw new Error('Not built yet');
  }

  /** Takes the selected chips into the record. */
  getSkills(_skills: ChipItem[] = [], _requirements: ChipItem[] = []): void {
    throw new Error('Not built yet');
  }
}
