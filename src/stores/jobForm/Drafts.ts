import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import type { DraftData } from '@/api/endpoints/formRecords';
import { getDraftById, saveDraft } from '@/api/endpoints/jobPosts';
import { type ApiResult, success } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { fromDraft, toDraft } from './draftData';
import type { JobLoading } from './JobLoading';
import type { JobPostRecord } from './JobPostRecord';
import { keptDraft } from './keptDraft';
import type { RequirementPresets } from './RequirementPresets';
import { type SkillChips, skillOf } from './SkillChips';

interface Form {
  job: JobPostRecord;
  skillChips: SkillChips;
  presets: RequirementPresets;
  loading: JobLoading;
}

/** An unfinished job post, on the server and on the phone. */
export class Drafts {
  readonly #form: Form;

  constructor(form: Form) {
    this.#form = form;
  }

  /** The draft as it was written last: on the phone, if it hasn't reached the server. */
  async findDraft(draft_id: Id): Promise<ApiResult<DraftData>> {
    const kept = await keptDraft.find(draft_id);
    return kept ? success(kept) : callAPIs(getDraftById(draft_id));
  }

  /** Fills the form from a draft. */
  LoadFromDraft(draft: DraftData): void {
    const { salary_bonus, salary_bonus_value, salary_bonus_type } = draft;
    this.#form.loading.putAlreadyFilledData(fromDraft(draft));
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

  /** What doesn't reach the server stays on the phone, from where the home sends it. */
  async SaveDraft(): Promise<void> {
    const { draft_id } = this.#form.job;
    const draft_data = this.parseToDraft();
    const { kind } = await callAPIs(saveDraft(draft_id, draft_data));
    if (kind === 'offline' || kind === 'late' || kind === 'busy') keptDraft.keep(draft_id, draft_data);
    else void keptDraft.forget(draft_id);
    AppAnalytics.logEvent(AnalyticsEvents.SAVE_DRAFT_ON_BACK_PRESS, { draft_id, draft_data });
  }
}
