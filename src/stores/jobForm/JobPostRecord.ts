import { toJS } from 'mobx';
import type { Id } from '@/api/endpoint';
import { observeFields } from '@/core/stores/observeFields';
import { isSameValue } from '@/core/utility/isSameValue';
import { noErrors } from './formErrors';
import { type JobPost, type LoadedJob, newJobPost, ownFields } from './jobPost';

/** A posted job that is being edited. */
interface Arrival {
  /** The job as sent by the service. `takeLatest` updates the fields that weren't changed in this form. */
  sent: Record<string, unknown>;
  /** The form's values right after the job was loaded. */
  record: JobPost;
  hasBonus: boolean;
}

/** The job post in the form, with the error messages of its fields. */
export class JobPostRecord {
  formInputJson = newJobPost();
  formInputError = noErrors();
  /** Whether a bonus is paid. The job post itself has only the bonus's amount and purpose. */
  hasBonus = false;
  /** The loaded job or draft, which is never changed. Undefined for a new post. */
  editData: LoadedJob | undefined = undefined;
  /** Id of the job that was posted or edited, for the pages after the form. */
  job_post_id: Id = '';
  /** Name of the city, as shown in step 1. */
  displayCity = '';
  /** Token that authorised a new employer's first post. It is kept here because the sign-in record is replaced. */
  token: unknown = undefined;
  /** Whether the job was posted or edited from this form. */
  isPosted = false;
  /** Fields changed by an edit whose answer got lost. The marketplace may have either value of them. */
  fieldsInDoubt: readonly (keyof JobPost)[] = [];
  #arrival: Arrival | undefined;
  /** The job post as the marketplace has it. Empty until it is posted. */
  #onMarketplace: Pick<Arrival, 'record' | 'hasBonus'> = { record: newJobPost(), hasBonus: false };

  constructor() {
    observeFields(this);
  }

  /** Whether a posted job is being edited. A continued draft counts as a new post. */
  get isEdit(): boolean {
    return this.editData?.id !== undefined;
  }

  /** Call this once the form shows a posted job. Later differences count as changes by the employer. */
  markArrival(sent: Record<string, unknown>): void {
    this.#arrival = { sent, record: toJS(this.formInputJson), hasBonus: this.hasBonus };
    this.#onMarketplace = this.#arrival;
  }

  get arrival(): Arrival | undefined {
    return this.#arrival;
  }

  markPosted(id: Id): void {
    this.job_post_id = id;
    this.isPosted = true;
    this.#onMarketplace = { record: toJS(this.formInputJson), hasBonus: this.hasBonus };
    this.fieldsInDoubt = [];
  }

  /** The fields that differ, or may differ, from the job post on the marketplace. */
  get changedFields(): (keyof JobPost)[] {
    const { record, hasBonus } = this.#onMarketplace;
    const fields = Object.keys(record) as (keyof JobPost)[];
    return fields.filter(
      (field) =>
        !ownFields.includes(field) &&
        (this.fieldsInDoubt.includes(field) ||
          !isSameValue(record[field], this.formInputJson[field]) ||
          (field === 'salary_bonus' && hasBonus !== this.hasBonus)),
    );
  }

  resetError(): void {
    this.formInputError = noErrors();
  }
}
