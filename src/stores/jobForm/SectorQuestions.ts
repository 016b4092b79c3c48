import { observeFields } from '@/core/stores/observeFields';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import type { JobPostRecord } from './JobPostRecord';

export interface SectorQuestion {
  conditions?: { cities?: string[]; qualifications?: string[] };
  questions: {
    name: string;
    title: string;
    values: string[];
    /** "checkbox": several answers are allowed. */
    type?: string;
    optional?: boolean;
    /** The chips of the values, once the question has been shown. */
    options?: ChipItem[];
  };
  show?: boolean;
}

/** What only some sectors are asked. */
export class SectorQuestions {
  /** By sector. */
  jobSpecificQuestion: Record<string, SectorQuestion[]> | null = null;

  constructor(_job: JobPostRecord) {
    observeFields(this);
  }

  /** Shows the questions that fit the sector, the city and the qualification. */
  updateJobSpecificQuestion(): void {
    throw new Error('Not built yet');
  }
}
