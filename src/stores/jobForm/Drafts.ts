import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import type { DraftData } from '@/api/endpoints/formRecords';
import { getDraftById, saveDraft } from '@/api/endpoints/jobPosts';
import { type ApiResult, success } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import type { ChoiceFields } from './ChoiceFields';
import { fromDraft, toDraft } from './draftData';
import type { JobLoading } from './JobLoading';
import type { JobPostRecord } from './JobPostRecord';
import { keptDraft } from './keptDraft';
import type { RequirementPresets } from './RequirementPresets';
import { type SkillChips, skillOf } from './SkillChips';
import { answerIn, yesNo } from './yesNo';

interface Form {
  job: JobPostRecord;
  choices: ChoiceFields;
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
    const { job, choices, loading } = this.#form;
    loading.putAlreadyFilledData(fromDraft(draft));
    if (draft.salary_bonus !== undefined) choices.additionalBonusRadio = yesNo(draft.salary_bonus);
    choices.workFromHomeArray = yesNo(draft.isWorkFromHome);
    choices.additionalChargeRadio = yesNo(job.formInputJson.additional_charges.selected);
  }

  parseToDraft(): DraftData {
    const { job, choices, skillChips, presets } = this.#form;
    const record = job.formInputJson;
    return toDraft({
      record,
      hasBonus: answerIn(choices.additionalBonusRadio),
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
