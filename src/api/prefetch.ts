import { callAPIs } from '@/api/callAPIs';
import { getCityList } from '@/api/endpoints/jobForm';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { storageKeys } from '@/core/session/keys';
import { dayText } from '@/core/utility/dates';
import { storage } from '@/platform/storage';
import { getJobSpecificQuestions, getPrefilledDataConfig, getSectorSkill, getTitles } from './endpoints/webConfig';

/** Downloads a lookup table of the job-post form and stores it. If that fails, the earlier table stays. */
async function keep(key: string, download: Promise<ApiResult>): Promise<void> {
  try {
    const { status, data } = await download;
    if (status === STATUS.SUCCESS) await storage.set(key, JSON.stringify(data));
  } catch {
    // The form itself downloads tables that are missing.
  }
}

const keepJobQuestions = () => keep(storageKeys.JOB_SPECIFIC_QUESTION, callAPIs(getJobSpecificQuestions()));

export function getPrefilledConfig(): void {
  void keep(storageKeys.PREFILLED_JSON, callAPIs(getPrefilledDataConfig()));
  void keepJobQuestions();
  void keep(storageKeys.SECTOR_SKILL, callAPIs(getSectorSkill()));
}

/** Stores today's date with the tables: the splash screen downloads them again when they are more than a week old. */
export function fillDataPreHand(): void {
  void keep(storageKeys.JOB_TITLE_LIST, callAPIs(getTitles()));
  void keepJobQuestions();
  void keep(storageKeys.CITY_LIST, callAPIs(getCityList()));
  storage.keep(storageKeys.LAST_CONFIG_SYNC_TIME, dayText());
  storage.keep(storageKeys.ARE_JSON_CHANGED, 'done');
}
