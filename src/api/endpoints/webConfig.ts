/*
 * Builds one GET request per call for a JSON table below a shared base address. Where that address
 * is absolute, `API_URL` only selects the headers.
 */
import { anything } from '@/core/describe';
import { getSelectedLanguageKey } from '@/core/session/sessionFacts';
import { Config } from '@/settings';
import { get, path, read } from '../endpoint';

// The lookup tables of the job-post form, which caches them for a day.

const maps = `${Config.WEB_CONFIG_URL}/webconfig/`;

/**
 * Reads the language key at each call, so a change of language affects the next download.
 */
export const getTitles = () =>
  read(anything, get('API_URL', maps + path`JobTitleSectorSkillMap.v2.${getSelectedLanguageKey()}.min.json`));

export const getSectorSkill = () => read(anything, get('API_URL', maps + 'JobSectorSkillMap.v2.en.min.json', 'bearer'));

export const getPrefilledDataConfig = () =>
  read(anything, get('API_URL', maps + 'PostJobFormTitleLevelPresetMap.min.json', 'bearer'));

export const getJobSpecificQuestions = () =>
  read(anything, get('API_URL', maps + 'JobSectorPreferredQualificationQuestionsMap.en.min.json'));
