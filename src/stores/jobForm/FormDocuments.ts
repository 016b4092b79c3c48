import { callAPIs } from '@/api/callAPIs';
import { getJobSpecificQuestions, getPrefilledDataConfig, getSectorSkill, getTitles } from '@/api/endpoints/webConfig';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { anything, type Description, flag, listOf, mapOf, record, text } from '@/core/describe';
import { storageKeys } from '@/core/session/keys';
import { Latest } from '@/core/session/Latest';
import { showToast } from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import type { FormVariant } from './FormVariant';
import type { JobPostRecord } from './JobPostRecord';
import { JobTitleSkillsMap, titleTable } from './JobTitleSkillsMap';
import { loadDaily } from './loadDaily';
import { presetTable, type RequirementPresets } from './RequirementPresets';
import type { SectorQuestions } from './SectorQuestions';
import type { SkillChips } from './SkillChips';

const question = record(
  { questions: record({ name: text, title: text, values: listOf(text) }, { type: text, optional: flag }) },
  { conditions: record({}, { cities: listOf(text), qualifications: listOf(text) }) },
);

interface Form {
  job: JobPostRecord;
  variant: FormVariant;
  skillChips: SkillChips;
  questions: SectorQuestions;
  presets: RequirementPresets;
}

/** Loads the tables that the form needs: job titles, the questions and skills of each sector, and presets. */
export class FormDocuments {
  readonly #form: Form;
  readonly #loads = new Latest();

  constructor(form: Form) {
    this.#form = form;
  }

  /**
   * Loads each table, from today's cache if possible, and shows a toast if one fails. Posted jobs and drafts open only
   * when all tables have loaded or failed. A new post doesn't wait for them.
   */
  async loadDocuments(): Promise<void> {
    const isWanted = this.#loads.begin();
    const { variant, questions, skillChips, presets } = this.#form;
    const load = async <T>(
      key: string,
      content: Description<T>,
      download: () => Promise<ApiResult>,
      place: (table: T) => void,
    ) => {
      const result = await loadDaily(key, content, download);
      if (!isWanted()) return;
      if (result.status === STATUS.SUCCESS) place(result.data);
      else showToast('Something went wrong');
    };

    const loads = [
      load(
        storageKeys.JOB_SPECIFIC_QUESTION,
        mapOf(listOf(question)),
        () => callAPIs(getJobSpecificQuestions()),
        (table) => (questions.jobSpecificQuestion = table),
      ),
      load(
        storageKeys.SECTOR_SKILL,
        mapOf(mapOf(mapOf(anything))),
        () => callAPIs(getSectorSkill()),
        (table) => (skillChips.sectorSkill = table),
      ),
      load(
        storageKeys.PREFILLED_JSON,
        presetTable,
        () => callAPIs(getPrefilledDataConfig()),
        (table) => (presets.titlePresets = table),
      ),
    ];
    // A form that asks for department and role gets its titles from the suggestion service.
    await variant.newDataCollectSectorV2Check();
    if (!variant.role_category_collection) {
      loads.push(
        load(
          storageKeys.JOB_TITLE_LIST,
          titleTable,
          () => callAPIs(getTitles()),
          (table) => {
            const titles = getStore(JobTitleSkillsMap);
            titles.data = table;
            titles.getJobTitles();
          },
        ),
      );
    }
    await Promise.all(loads);
    if (isWanted()) this.#catchUp();
  }

  /** Applies the presets and questions to a title that was chosen before the tables had loaded. */
  #catchUp(): void {
    const { job, questions, presets } = this.#form;
    if (!job.formInputJson.job_title) return;
    presets.prePopulateData();
    questions.updateJobSpecificQuestion();
  }
}
