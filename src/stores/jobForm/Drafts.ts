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
import { withTimeLimit } from '@/platform/withTimeLimit';
import {
  isDraft,
  isListed,
  isOld,
  isUntouched,
  newKey,
  openForms,
  type UnfinishedPost,
  unfinishedPosts,
} from '@/stores/unfinishedPosts/unfinishedPosts';
import type { CityOptions } from './CityOptions';
import { deletePost } from './DeleteDraft';
import { beyondDraft, fromDraft, partOf, stillBeyond, toDraft } from './draftData';
import type { FormVariant } from './FormVariant';
import type { JobLoading } from './JobLoading';
import type { JobPostRecord } from './JobPostRecord';
import { endArrived } from './postOnce';
import { prefill } from './prefill';
import type { RequirementPresets } from './RequirementPresets';
import { isGone, makeDraft, sendDrafts } from './sendDrafts';
import { type SkillChips, skillOf } from './SkillChips';

interface Form {
  job: JobPostRecord;
  variant: FormVariant;
  cityOptions: CityOptions;
  skillChips: SkillChips;
  presets: RequirementPresets;
  loading: JobLoading;
}

/** Saves the form's content as an unfinished post until the job is posted. */
export class Drafts {
  /** Key of the unfinished post. If another form continues this post, both have the same key. */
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

  /** Id of the service's draft, or "" if there is none. */
  get draft_id(): Id {
    return this.#post?.draft_id ?? '';
  }

  /** Stores the unfinished post of this form. To continue an earlier post, `post` has to contain its key. */
  #open(post: Partial<UnfinishedPost>): UnfinishedPost {
    const opened = unfinishedPosts.begin({ key: this.draftKey, ...post });
    this.draftKey = opened.key;
    openForms.set(opened.key, this.#form.variant.screenKey);
    return opened;
  }

  /** Begins a new job post, and fills in what is known about the employer. */
  async beginDraft(): Promise<void> {
    const { job, variant, cityOptions } = this.#form;
    const post = this.#open({ known: [] });
    if (!variant.fromCreateUserGlobal) await prefill(job, cityOptions);
    if (!isDraft(post)) return;
    const { city, location } = job.formInputJson;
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

  /**
   * Yields the key of the interrupted post that a new form has to continue. Posts that have reached the marketplace
   * don't count.
   */
  async findInterrupted(): Promise<number | undefined> {
    const find = async () => (await unfinishedPosts.interrupted())?.key;
    if (await find()) await withTimeLimit(endArrived(), LOOK_TIMEOUT).catch(() => {});
    return find();
  }

  /**
   * Fills the form from an unfinished post. Loads its draft from the service, since another phone may have changed it.
   * But if this phone has unsent changes, its own version is used.
   */
  async continueDraft(id: Id, isWanted: () => boolean): Promise<ApiResult<DraftData>> {
    const kept = await unfinishedPosts.find(id);
    // A negative id is a key of this phone, which the service doesn't know.
    const draft_id = kept || Number(id) < 0 ? kept?.draft_id : id;
    const isHere = draft_id === undefined || kept?.isSent === false;
    const result = isHere ? success(kept?.draft_data ?? {}) : await callAPIs(getDraftById(draft_id));
    if (kept && isGone(result)) unfinishedPosts.remove(kept.key);
    if (result.status === STATUS.ERROR || !isWanted()) return result;
    this.LoadFromDraft(result.data, kept);
    const { job, variant, cityOptions } = this.#form;
    // Has to come before `#open`, since later differences count as changes of the draft.
    if (!variant.fromCreateUserGlobal) await prefill(job, cityOptions);
    if (!isWanted()) return result;
    // A listed draft was chosen by the employer and needs no message.
    if (kept && !isListed(kept) && isOld(kept)) showToast(AppStrings.unsaved_changes_are_back);
    this.#open({ ...kept, draft_id, ...this.#written(), ...(!isHere && { known: [result.data] }) });
    return result;
  }

  /** Loads the job to edit, and restores changes that weren't saved the last time. */
  async continueEdit(jobId: Id, isWanted: () => boolean): Promise<ApiResult> {
    const { job, loading } = this.#form;
    const result = await loading.callGetJobByIdAPI(jobId);
    const kept = await unfinishedPosts.findEdit(jobId);
    if (result.status === STATUS.ERROR || !isWanted()) return result;
    const loaded = partOfJob(job.editData) ?? {};
    const beyond = kept?.job ? stillBeyond(loaded, kept.job, kept.beyond) : {};
    loading.putChanges(beyond, kept?.draft_data.salary_bonus);
    if (job.changedFields.length) showToast(AppStrings.unsaved_changes_are_back);
    this.#open({ ...kept, job: loaded, beyond });
    return result;
  }

  /** Fills the form from a draft, and from the fields that only this phone has. */
  LoadFromDraft(draft: DraftData, kept?: UnfinishedPost): void {
    const { salary_bonus, salary_bonus_value, salary_bonus_type } = draft;
    const loaded = fromDraft(draft);
    const beyond = kept && stillBeyond(loaded, fromDraft(kept.draft_data), kept.beyond);
    // A post that the home doesn't list continues as if its form had never been closed. The app may then still replace
    // the answers that it has filled in.
    const filledIn = kept && !isListed(kept) ? kept.filledIn : undefined;
    this.#form.loading.putAlreadyFilledData({ ...loaded, ...beyond }, filledIn);
    // A draft without `salary_bonus` has a bonus if it has all terms of one.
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

  /**
   * The form's content as fields of the unfinished post. `title` is the job title while it is being typed. It is used
   * only if no title is stored yet, since department and role belong to the stored one. If the home lists the draft, an
   * emptied title is replaced by the former one, since the list has only drafts with a title.
   */
  #written(title = ''): Pick<UnfinishedPost, 'draft_data' | 'beyond' | 'filledIn'> {
    const { job, presets } = this.#form;
    const draft = this.parseToDraft();
    const former = this.#post && isListed(this.#post) ? job.editData?.job_title : undefined;
    const jobTitle = draft.jobTitle || title || former;
    // The app may have filled in all other fields, so without these the post counts as empty.
    if (!jobTitle && !draft.minSalary && !draft.maxSalary && !draft.noOfOpenings) return { draft_data: {}, beyond: {} };
    const draft_data = toJS({ ...draft, jobTitle });
    const record = { ...job.formInputJson, job_title: jobTitle ?? '' };
    const beyond = job.isEdit ? partOf(record, job.changedFields) : beyondDraft(record, draft_data);
    return { draft_data, beyond, filledIn: toJS(presets.filledIn) };
  }

  /** Saves the form's content on the phone if it has changed. */
  keepDraft(title?: string): void {
    const written = this.#written(title);
    const post = this.#post;
    if (!post || post.isDeleted || this.#form.job.isPosted) return;
    const isSameData = isSameValue(written.draft_data, post.draft_data);
    if (isSameData && isSameValue([written.beyond, written.filledIn], [post.beyond, post.filledIn])) return;
    unfinishedPosts.change(post.key, { ...written, isSent: post.isSent && isSameData });
  }

  /** Saves the form's content on the phone and at the service. If the service can't be reached, it is sent later. */
  async SaveDraft(): Promise<void> {
    this.keepDraft();
    if (!this.#post || !isListed(this.#post)) return;
    await sendDrafts();
    const { draft_id } = this;
    AppAnalytics.logEvent(AnalyticsEvents.SAVE_DRAFT_ON_BACK_PRESS, { draft_id, draft_data: this.parseToDraft() });
  }

  /**
   * Saves the form's content when the app goes to the background, where the phone may end it. If the phone's storage is
   * full, the content is sent to the service.
   */
  async keepInBackground(): Promise<void> {
    this.keepDraft();
    if (!(await unfinishedPosts.isWritten())) await sendDrafts();
  }

  /** Call this when the form has closed, for whatever reason. */
  async endDraft(): Promise<void> {
    this.keepDraft();
    const post = this.#post;
    openForms.delete(this.draftKey);
    if (!post || post.isDeleted) return;
    if (isUntouched(post)) unfinishedPosts.remove(post.key);
    await sendDrafts();
  }
}
