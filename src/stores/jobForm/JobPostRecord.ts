import { compareStructural, toJS } from 'mobx';
import type { Id } from '@/api/endpoint';
import { observeFields } from '@/core/stores/observeFields';
import { noErrors } from './formErrors';
import { type JobPost, type LoadedJob, newJobPost, ownFields } from './jobPost';

/** A posted job as it came, and what the form showed for it at first. */
interface Arrival {
  sent: Record<string, unknown>;
  record: JobPost;
  hasBonus: boolean;
}

/** The job post that is being written, and what is wrong with it. */
export class JobPostRecord {
  formInputJson = newJobPost();
  formInputError = noErrors();
  /** Whether a bonus is paid: the record itself has only its terms. */
  hasBonus = false;
  /** The job or the draft as it was loaded; a new post has none. Nothing is written into it. */
  editData: LoadedJob | undefined = undefined;
  /** The job that was added or edited: the pages after the form read it. */
  job_post_id: Id = '';
  /** The city as step 1 shows it. */
  displayCity = '';
  /** It has let a new employer's job post through. The sign-in record that held it is another one after that. */
  token: unknown = undefined;
  /** The job post is on the marketplace as it stands here. */
  isPosted = false;
  /** An edit has no answer: the employer is asked to look whether it is there. */
  isInDoubt = false;
  #arrival: Arrival | undefined;
  /** The record as the marketplace has it, as soon as it has one. */
  #there: Pick<Arrival, 'record' | 'hasBonus'> = { record: newJobPost(), hasBonus: false };

  constructor() {
    observeFields(this);
  }

  /** A posted job is being edited. A continued draft counts as a new post. */
  get isEdit(): boolean {
    return this.editData?.id !== undefined;
  }

  /** The record shows a posted job by now: what differs from here on was changed by the employer. */
  markArrival(sent: Record<string, unknown>): void {
    this.#arrival = { sent, record: toJS(this.formInputJson), hasBonus: this.hasBonus };
    this.#there = this.#arrival;
  }

  get arrival(): Arrival | undefined {
    return this.#arrival;
  }

  markPosted(id: Id): void {
    this.job_post_id = id;
    this.isPosted = true;
    this.#there = { record: toJS(this.formInputJson), hasBonus: this.hasBonus };
  }

  /** What the marketplace doesn't have yet as it stands here. */
  get changedFields(): (keyof JobPost)[] {
    const { record, hasBonus } = this.#there;
    const fields = Object.keys(record) as (keyof JobPost)[];
    return fields.filter(
      (field) =>
        !ownFields.includes(field) &&
        (!compareStructural(record[field], this.formInputJson[field]) ||
          (field === 'salary_bonus' && hasBonus !== this.hasBonus)),
    );
  }

  resetError(): void {
    this.formInputError = noErrors();
  }
}
