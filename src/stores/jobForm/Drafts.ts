import { toJS, when } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { type DraftData, partOfJob } from '@/api/endpoints/formRecords';
import { getDraftById } from '@/api/endpoints/jobPosts';
import { LOOK_TIMEOUT } from '@/api/sendOnce';
import { type ApiResult, STATUS, success } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { LoginModel } from '@/core/session/LoginModel';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { isSameValue } from '@/core/utility/isSameValue';
import { inTime } from '@/platform/inTime';
import {
  isDraft,
  isListed,
  isUntouched,
  newKey,
  openForms,
  type UnfinishedPost,
  unfinishedPosts,
} from '@/stores/unfinishedPosts/unfinishedPosts';
import { deletePost } from './DeleteDraft';
import { beyondDraft, fromDraft, partOf, stillBeyond, toDraft } from './draftData';
import type { FormVariant } from './FormVariant';
import type { JobLoading } from './JobLoading';
import type { JobPostRecord } from './JobPostRecord';
import { endArrived } from './postOnce';
import type { RequirementPresets } from './RequirementPresets';
import { isGone, makeDraft, sendDrafts } from './sendDrafts';
import { type SkillChips, skillOf } from './SkillChips';

interface Form {
  job: JobPostRecord;
  variant: FormVariant;
  skillChips: SkillChips;
  presets: RequirementPresets;
  loading: JobLoading;
}

/** Keeps what is written in the form as an unfinished post, until it is posted. */
export class Drafts {
  /** Names the post, also while it is in doubt. It is the same in each visit that goes on with it. */
  draftKey = newKey();
  readonly #form: Form;

  constructor(form: Form) {
    this.#form = form;
    when(
      () => form.job.isPosted,
      () => this.dropDraft(),
    );
  }

  dropDraft(): void {
    deletePost(this.draftKey);
  }

  get #post(): UnfinishedPost | undefined {
    return unfinishedPosts.get(this.draftKey);
  }

  /** The service's draft; "" when there is none. */
  get draft_id(): Id {
    return this.#post?.draft_id ?? '';
  }

  #take(post: Partial<UnfinishedPost>): UnfinishedPost {
    const taken = unfinishedPosts.begin({ key: this.draftKey, ...post });
    this.draftKey = taken.key;
    openForms.set(taken.key, this.#form.variant.screenKey);
    return taken;
  }

  async beginDraft(): Promise<void> {
    const post = this.#take({ known: [] });
    if (!isDraft(post)) return;
    const { city, location } = this.#form.job.formInputJson;
    const { employer_id, contact_person, username, email, address } = LoginModel.data;
    await makeDraft(post.key, {
      city,
      location,
      companyName: employer_id,
      contactPersonName: contact_person,
      companyPhoneNumber: username,
      companyEmailId: email,
      jobAddress: address,
    });
  }

  /** The key of the post that only a new form can lead back to, unless it has arrived without an answer. */
  async findInterrupted(): Promise<number | undefined> {
    const post = await unfinishedPosts.interrupted();
    const hasArrived = post && (await inTime(endArrived(post), LOOK_TIMEOUT).catch(() => false));
    return hasArrived ? this.findInterrupted() : post?.key;
  }

  /** Goes on with one as it was written last, which may have been on another phone. */
  async continueDraft(id: Id, isWanted: () => boolean): Promise<ApiResult<DraftData>> {
    const kept = await unfinishedPosts.find(id);
    // The service knows nothing by a number of the phone.
    const draft_id = kept || Number(id) < 0 ? kept?.draft_id : id;
    const isHere = draft_id === undefined || kept?.isSent === false;
    const result = isHere ? success(kept?.draft_data ?? {}) : await callAPIs(getDraftById(draft_id));
    if (kept && isGone(result)) unfinishedPosts.remove(kept.key);
    if (result.status === STATUS.ERROR || !isWanted()) return result;
    this.LoadFromDraft(result.data, kept);
    this.#take({ ...kept, draft_id, ...this.#written(), ...(!isHere && { known: [result.data] }) });
    return result;
  }

  /** Loads the job to edit, and goes on with what was left unsaved. */
  async continueEdit(jobId: Id, isWanted: () => boolean): Promise<ApiResult> {
    const { job, loading } = this.#form;
    const result = await loading.callGetJobByIdAPI(jobId);
    const kept = await unfinishedPosts.findEdit(jobId);
    if (result.status === STATUS.ERROR || !isWanted()) return result;
    const loaded = partOfJob(job.editData) ?? {};
    const beyond = kept?.job ? stillBeyond(loaded, kept.job, kept.beyond) : {};
    loading.putChanges(beyond, kept?.draft_data.salary_bonus);
    if (job.changedFields.length) showToast(AppStrings.unsaved_changes_are_back);
    this.#take({ ...kept, job: loaded, beyond });
    return result;
  }

  /** Fills the form from a draft, and from what the phone has beyond it. */
  LoadFromDraft(draft: DraftData, kept?: UnfinishedPost): void {
    const { salary_bonus, salary_bonus_value, salary_bonus_type } = draft;
    const loaded = fromDraft(draft);
    const beyond = kept && stillBeyond(loaded, fromDraft(kept.draft_data), kept.beyond);
    // What isn't listed at home is gone on with by a new form, as if that had never been closed.
    const filledIn = kept && !isListed(kept) ? kept.filledIn : undefined;
    this.#form.loading.putAlreadyFilledData({ ...loaded, ...beyond }, filledIn);
    // Its terms tell that there is a bonus, too.
    this.#form.job.hasBonus = salary_bonus ?? Boolean(salary_bonus_value && salary_bonus_type);
  }

  parseToDraft(): DraftData {
    const { job, skillChips, presets } = this.#form;
    const record = job.formInputJson;
    return toDraft({
      record,
      hasBonus: job.hasBonus,
      hasCharges: presets.showCharges ? record.additional_charges.selected : undefined,
      skills: skillChips.skillsData.filter(({ isSelected }) => isSelected).map(skillOf),
      groups: skillChips.sectorSkill?.[record.industry],
    });
  }

  /** `title`: as it is being typed. The employer finds a draft at home by its title: there it keeps a former one. */
  #written(title = ''): Pick<UnfinishedPost, 'draft_data' | 'beyond' | 'filledIn'> {
    const { job, presets } = this.#form;
    const draft = this.parseToDraft();
    const former = this.#post && isListed(this.#post) ? job.editData?.job_title : undefined;
    const jobTitle = title || draft.jobTitle || former;
    // The rest was filled in for the employer.
    if (!jobTitle && !draft.minSalary && !draft.maxSalary && !draft.noOfOpenings) return { draft_data: {}, beyond: {} };
    const draft_data = toJS({ ...draft, jobTitle });
    const record = { ...job.formInputJson, job_title: jobTitle ?? '' };
    const beyond = job.isEdit ? partOf(record, job.changedFields) : beyondDraft(record, draft_data);
    return { draft_data, beyond, filledIn: toJS(presets.filledIn) };
  }

  /** Writes down what has changed. */
  keepDraft(title?: string): void {
    const written = this.#written(title);
    const post = this.#post;
    if (!post || post.isDeleted || this.#form.job.isPosted) return;
    const isSaid = isSameValue(written.draft_data, post.draft_data);
    if (isSaid && isSameValue([written.beyond, written.filledIn], [post.beyond, post.filledIn])) return;
    unfinishedPosts.change(post.key, { ...written, isSent: post.isSent && isSaid });
  }

  /** What doesn't reach the service stays on the phone, from where it is sent later. */
  async SaveDraft(): Promise<void> {
    this.keepDraft();
    if (!this.#post || !isListed(this.#post)) return;
    await sendDrafts();
    const { draft_id } = this;
    AppAnalytics.logEvent(AnalyticsEvents.SAVE_DRAFT_ON_BACK_PRESS, { draft_id, draft_data: this.parseToDraft() });
  }

  /** The phone may end the app in the background. What it has no room for goes to the service. */
  async keepInBackground(title: string): Promise<void> {
    this.keepDraft(title);
    if (!(await unfinishedPosts.isWritten())) await sendDrafts();
  }

  /** When the form is gone, whatever has closed it. */
  async endDraft(): Promise<void> {
    this.keepDraft();
    const post = this.#post;
    openForms.delete(this.draftKey);
    if (!post || post.isDeleted) return;
    if (isUntouched(post)) unfinishedPosts.remove(post.key);
    await sendDrafts();
  }
}
