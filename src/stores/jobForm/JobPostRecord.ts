import type { Id } from '@/api/endpoint';
import type { Latest } from '@/core/session/Latest';
import { observeFields } from '@/core/stores/observeFields';
import { noErrors } from './formErrors';
import { type JobPost, type LoadedJob, newJobPost } from './jobPost';

/** The job post that is being written, and what is wrong with it. */
export class JobPostRecord {
  formInputJson = newJobPost();
  formInputError = noErrors();
  /** The job or the draft as it was loaded; a new post has none. */
  editData: LoadedJob | undefined = undefined;
  /** The server's draft of this visit; "" when there is none. */
  draft_id: Id = '';
  /** The job that was added or edited last: the pages after the form read it. */
  job_post_id: Id = '';
  /** The city as step 1 shows it. */
  displayCity = '';
  /** What was posted last: another visit of the form begins with another record. */
  #posted: JobPost | undefined;

  constructor() {
    observeFields(this);
  }

  /** A posted job is being edited. A continued draft counts as a new post. */
  get isEdit(): boolean {
    return this.editData?.id !== undefined;
  }

  /** The record is on the marketplace, as the job with that id. */
  markPosted(id: Id, record = this.formInputJson): void {
    this.job_post_id = id;
    this.#posted = record;
  }

  get isPosted(): boolean {
    return this.#posted === this.formInputJson;
  }

  /** Begins a load that counts only for this visit, and only as the newest of its kind. */
  beginLoad(loads: Latest): () => boolean {
    const visit = this.formInputJson;
    const isLatest = loads.begin();
    return () => isLatest() && visit === this.formInputJson;
  }

  resetError(): void {
    this.formInputError = noErrors();
  }
}
