import { frontOf } from '@/core/stores/frontOf';
import { getStore } from '@/core/stores/useStore';
import { AdditionalDetails } from './AdditionalDetails';
import { ChoiceFields } from './ChoiceFields';
import { CityOptions } from './CityOptions';
import { CodeDialog } from './CodeDialog';
import { Drafts } from './Drafts';
import { FormDocuments } from './FormDocuments';
import { FormLead } from './FormLead';
import { FormSteps } from './FormSteps';
import { FormVisit } from './FormVisit';
import { JobPostRecord } from './JobPostRecord';
import { JobTitles } from './JobTitles';
import { JobTitleSkillsMap } from './JobTitleSkillsMap';
import { NewEmployer } from './NewEmployer';
import { RequirementPresets } from './RequirementPresets';
import { SectorQuestions } from './SectorQuestions';
import { SkillChips } from './SkillChips';
import { Submission } from './Submission';
import { Validation } from './Validation';

/** What a visit of the form begins anew. The rest stays: the pages after the form read it. */
const visitFields = [
  'formInputJson',
  'formInputError',
  'editData',
  'draft_id',
  'displayCity',
  'leadId',
  'currentPosition',
  'progress',
  'progressHeaders',
  'workFromHomeArray',
  'additionalChargeRadio',
  'additionalBonusRadio',
  'callCandidatesWithInArray',
  'jobSpecificQuestion',
  'jobTitlesList',
  'jobCategoryList',
  'roleCategoryList',
  'roleCategoryFlatList',
  'showIndustry',
  'showTapOff',
  'showOtpVerificationDialog',
  'showOTPError',
  'otpError',
  'showPassowordDialog',
] as const satisfies readonly (keyof FormController)[];

function createParts() {
  const job = new JobPostRecord();
  const visit = new FormVisit();
  const steps = new FormSteps();
  const choices = new ChoiceFields(job);
  const cityOptions = new CityOptions(job);
  const skillChips = new SkillChips(job);
  const questions = new SectorQuestions(job);
  const presets = new RequirementPresets(job);
  const titles = new JobTitles(job);
  const documents = new FormDocuments();
  const validation = new Validation();
  const codeDialog = new CodeDialog();
  const lead = new FormLead();
  const newEmployer = new NewEmployer();
  const drafts = new Drafts();
  const submission = new Submission();
  const details = new AdditionalDetails(job);
  return {
    job,
    visit,
    steps,
    choices,
    cityOptions,
    skillChips,
    questions,
    presets,
    titles,
    documents,
    validation,
    codeDialog,
    lead,
    newEmployer,
    drafts,
    submission,
    details,
  };
}

/**
 * The store of the job-post form, from the first field to the page after it. The screens write the record
 * (`formInputJson`) and clear the errors (`formInputError`) of the fields that are typed into.
 */
export class FormController extends frontOf<ReturnType<typeof createParts>>() {
  constructor() {
    super(createParts());
  }

  /** Begins a visit. With `prefill` the record takes what is known of the employer. */
  resetAll(_prefill = false): void {
    const first = new FormController();
    for (const field of visitFields) Object.assign(this, { [field]: first[field] });
    getStore(JobTitleSkillsMap).forgetSelection();
  }
}
