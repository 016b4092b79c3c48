import { toJS } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import type { DraftData } from '@/api/endpoints/formRecords';
import { getDraftById } from '@/api/endpoints/jobPosts';
import { type ApiResult, STATUS, success } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { LoginModel } from '@/core/session/LoginModel';
import { captureException } from '@/platform/crashReports';
import { DeleteDraft } from './DeleteDraft';
import { beyondDraftOf, fromDraft, toDraft, withBeyond } from './draftData';
import type { JobLoading } from './JobLoading';
import type { JobPostRecord } from './JobPostRecord';
import { findDraft, forgetDraft, type KeptDraft, keptDrafts, newKey, ownerOfDrafts } from './keptDrafts';
import type { RequirementPresets } from './RequirementPresets';
import { isGone, makePlace, sendDrafts } from './sendDrafts';
import { type SkillChips, skillOf } from './SkillChips';

interface Form {
  job: JobPostRecord;
  skillChips: SkillChips;
  presets: RequirementPresets;
  loading: JobLoading;
}

/** The job post of this visit as one that can be continued. It is on the phone until the service has it. */
export class Drafts {
  readonly #form: Form;
  /** The phone's copy, which bears its key and whose it is. Without one this visit keeps no draft. */
  #own = { key: 0, employer: 0 };
  /** The copy as it was written last. */
  #words = '';

  constructor(form: Form) {
    this.#form = form;
  }

  /** The same in each visit that continues it; 0 when this visit keeps no draft. */
  get draftKey(): number {
    return this.#own.key;
  }

  /** The home leads back to it. */
  get isDraft(): boolean {
    return this.draftKey !== 0;
  }

  /**
   * Begins a new one. An experiment: employers with an even id can continue what they haven't finished. A new employer's
   * first job post stays on the phone until it is posted.
   */
  async beginDraft(): Promise<void> {
    const { userId, employer_id, contact_person, username, email, address } = LoginModel.data;
    const employer = ownerOfDrafts();
    if (!userId && employer) this.#own = { key: newKey(), employer };
    if (!userId || userId % 2) return;
    const { job } = this.#form;
    const { city, location } = job.formInputJson;
    const own = (this.#own = { key: newKey(), employer });
    const draft_id = await makePlace(own.key, {
      city,
      location,
      companyName: employer_id,
      contactPersonName: contact_person,
      companyPhoneNumber: username,
      companyEmailId: email,
      jobAddress: address,
    });
    if (draft_id !== undefined && own === this.#own) job.draft_id = draft_id;
  }

  /** Goes on with one as it was written last, which may have been on another phone. */
  async continueDraft(id: Id, isWanted: () => boolean): Promise<ApiResult<DraftData>> {
    const kept = await findDraft(id);
    const draftId = kept ? kept.draft_id : id;
    const isSent = draftId !== undefined && (!kept || kept.isSent);
    const result = isSent ? await callAPIs(getDraftById(draftId)) : success(kept?.draft_data ?? {});
    if (isGone(result)) forgetDraft(id);
    if (result.status === STATUS.ERROR || !isWanted()) return result;
    this.LoadFromDraft(result.data, kept);
    this.#form.job.draft_id = draftId ?? '';
    this.#own = { key: kept?.key ?? newKey(), employer: ownerOfDrafts() };
    this.#words = JSON.stringify(this.#copy());
    return result;
  }

  /** Fills the form from a draft, and from what the phone's copy has beyond it. */
  LoadFromDraft(draft: DraftData, kept?: KeptDraft): void {
    const { salary_bonus, salary_bonus_value, salary_bonus_type } = draft;
    this.#form.loading.putAlreadyFilledData(kept ? withBeyond(draft, kept) : fromDraft(draft));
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

  /** `title`: as it is being typed. The employer finds a draft by its title: it keeps a former one. */
  #copy(title = ''): KeptDraft | undefined {
    const { job } = this.#form;
    const draft_data = this.parseToDraft();
    const jobTitle = title || draft_data.jobTitle || job.editData?.job_title;
    if (!this.isDraft || !jobTitle || job.isPosted) return undefined;
    return {
      ...this.#own,
      draft_id: job.draft_id === '' ? undefined : job.draft_id,
      draft_data: toJS({ ...draft_data, jobTitle }),
      beyond: beyondDraftOf(job.formInputJson),
      isSent: false,
    };
  }

  /** Writes down what has changed. */
  keepDraft(title?: string): void {
    const copy = this.#copy(title);
    const words = JSON.stringify(copy);
    if (!copy || words === this.#words) return;
    this.#words = words;
    keptDrafts.keep(copy).catch((error) => {
      captureException(error);
      // The next occasion tries again.
      if (this.#words === words) this.#words = '';
    });
  }

  /** The phone's copy leads back to a job post whose answer got lost, also when nothing has been changed. */
  holdDraft(): void {
    this.#words = '';
    this.keepDraft();
  }

  /** What doesn't reach the service stays on the phone, from where it is sent later. */
  async SaveDraft(): Promise<void> {
    this.keepDraft();
    if (!this.#words || !LoginModel.data.userId) return;
    await sendDrafts();
    const { draft_id } = this.#form.job;
    AppAnalytics.logEvent(AnalyticsEvents.SAVE_DRAFT_ON_BACK_PRESS, { draft_id, draft_data: this.parseToDraft() });
  }

  /** When the form is gone, whatever has closed it. */
  endDraft(): void {
    if (this.#form.job.isPosted) return void this.#deleteKept();
    this.keepDraft();
    if (this.#words) void sendDrafts();
  }

  /** The post has deleted the draft that it knew of: it may have got its id since. */
  async #deleteKept(): Promise<void> {
    const { key } = this.#own;
    if (await findDraft(key)) DeleteDraft(key);
  }
}
