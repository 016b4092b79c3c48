/*
 * Builds the parts of one job form and joins them into a single store. The parts share one job
 * record and one variant, so what one part writes there is what the others read. `facadeOf`
 * receives the finished set, and callers then use the form as one object, without knowing which
 * part answers. Only the referrer is handled here directly.
 */
import { facadeOf } from '@/core/stores/facadeOf';
import { AdditionalDetails } from './AdditionalDetails';
import { ChoiceFields } from './ChoiceFields';
import { CityOptions } from './CityOptions';
import { CodeDialog } from './CodeDialog';
import { Drafts } from './Drafts';
import { FormDocuments } from './FormDocuments';
import { FormExit } from './FormExit';
import { FormLead } from './FormLead';
import { FormSteps } from './FormSteps';
import { FormVariant } from './FormVariant';
import { FormWork } from './FormWork';
import { JobLoading } from './JobLoading';
import { JobPostRecord } from './JobPostRecord';
import { JobTitles } from './JobTitles';
import { NewEmployer } from './NewEmployer';
import { ReachMeter } from './ReachMeter';
import { findReferrer } from './referrer';
import { editBody, requestBody } from './requestBody';
import { RequirementPresets } from './RequirementPresets';
import { SectorQuestions } from './SectorQuestions';
import { SkillChips } from './SkillChips';
import { Submission } from './Submission';
import { Validation } from './Validation';

/**
 * The order of these lines matters: a part is passed to the constructors of later ones, and
 * reading a `const` before its line throws. The class takes its type from the returned object, so
 * a new part has to be listed there too.
 */
function createParts() {
  const job = new JobPostRecord();
  const variant = new FormVariant(job);
  const steps = new FormSteps();
  const work = new FormWork();
  const choices = new ChoiceFields(job);
  const cityOptions = new CityOptions(job);
  const skillChips = new SkillChips(job);
  const questions = new SectorQuestions(job);
  const presets = new RequirementPresets({ job, cityOptions, skillChips, questions });
  const reach = new ReachMeter(job, variant);
  const documents = new FormDocuments({ job, variant, skillChips, questions, presets });
  const titles = new JobTitles({ job, variant, presets });
  const loading = new JobLoading({ job, variant, cityOptions, presets, titles });
  const drafts = new Drafts({ job, variant, cityOptions, skillChips, presets, loading });
  const validation = new Validation({ job, steps, variant, cityOptions, questions, presets });

  const posted = { job, variant, cityOptions, skillChips, presets };
  // Both functions build the body when they are called, so it contains the answers of that moment
  // and not those from when the form was created.
  const bodies = { requestBody: () => requestBody(posted), editBody: () => editBody(posted) };
  const exit = new FormExit(job, variant);
  const lead = new FormLead(job);
  const codeDialog = new CodeDialog();
  const newEmployer = new NewEmployer({ job, variant, work, drafts, codeDialog, lead, ...bodies });
  const submission = new Submission({
    job,
    variant,
    steps,
    work,
    cityOptions,
    validation,
    drafts,
    codeDialog,
    lead,
    newEmployer,
    exit,
    ...bodies,
  });
  const details = new AdditionalDetails({ job, variant, work, ...bodies });
  return {
    job,
    variant,
    steps,
    work,
    choices,
    cityOptions,
    skillChips,
    questions,
    presets,
    reach,
    documents,
    titles,
    loading,
    drafts,
    validation,
    exit,
    lead,
    codeDialog,
    newEmployer,
    submission,
    details,
  };
}

/**
 * Store of one job post, for the form and the pages after it. The screens write directly to the job post
 * (`formInputJson`) and clear the error of a field (`formInputError`) when it changes.
 */
export class FormController extends facadeOf<ReturnType<typeof createParts>>() {
  static readonly isOfVisit = true;

  constructor() {
    super(createParts());
  }

  /**
   * A failed search gives an empty referrer instead of an error. The record is looked up before
   * the wait, so the result goes into that same object. `putAlreadyFilledData` fills the record in
   * place and keeps its referrer, so a loaded job doesn't replace it.
   */
  async takeReferrer(): Promise<void> {
    this.formInputJson.referrer = await findReferrer().catch(() => '');
  }
}
