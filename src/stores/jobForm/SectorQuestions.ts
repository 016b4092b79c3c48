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
