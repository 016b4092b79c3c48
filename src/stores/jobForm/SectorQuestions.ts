import { observeFields } from '@/core/stores/observeFields';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import type { JobPostRecord } from './JobPostRecord';

export interface SectorQuestion {
  conditions?: { cities?: string[]; qualifications?: string[] };
  questions: {
    name: string;
    title: string;
    values: string[];
    /** "checkbox" if several answers are allowed. */
    type?: string;
    optional?: boolean;
    /** The values as chips. Missing until the question is shown for the first time. */
    options?: ChipItem[];
  };
  show?: boolean;
}

/** Questions that depend on the job's sector. */
export class SectorQuestions {
  /** The questions of all sectors, by sector. */
  jobSpecificQuestion: Record<string, SectorQuestion[]> | null = null;

  readonly #job: JobPostRecord;

  constructor(job: JobPostRecord) {
    this.#job = job;
    observeFields(this);
  }

  /** Shows the questions that fit the sector, the city and the qualification. Hidden ones keep their answers. */
  updateJobSpecificQuestion(): void {
    const { industry, city, qualification } = this.#job.formInputJson;
    for (const [sector, entries] of Object.entries(this.jobSpecificQuestion ?? {})) {
      for (const entry of entries) {
        const { cities, qualifications } = entry.conditions ?? {};
        entry.show =
          sector === industry && (cities?.includes(city) ?? true) && (qualifications?.includes(qualification) ?? true);
        if (entry.show) {
          entry.questions.options ??= entry.questions.values.map((title, key) => ({ key, title, isSelected: false }));
        }
      }
    }
  }
}
