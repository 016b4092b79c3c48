import { Config } from '@/settings';
import { toBase64 } from '@/core/utility/base64';
import { get, type Id, path, post } from '../endpoint';

const key = Config.SUGGESTION_MS_API_KEY;

/** The suggestion service takes its key in the query. */
const suggest = <T>(address: string) => get<{ data?: T[] }>('SUGGESTION_MS_URL', address, 'bearer');

export const getCityList = <T>() => get<T>('API_URL', 'api/employerapp/v4/configuration/city-mapping/');

export const getLocalities = <T>(city: string) => get<T>('API_JP', path`/get-locations/?city=${city}`);

export const getSubCites = (body: { city: string; location: string }) =>
  post<{ sub_city?: string | null }>('API_JP', '/get-sub-city/', body);

export const getemployerTimings = (body: { city: string }) =>
  post<{ experiments?: string[] }>('API_JP', '/jobpostconfiguration', body);

export const getIdealSectorConfig = <T>(body: { city: string; sector: string; job_title: string }) =>
  post<{ details?: T }>('API_JP', 'get-sector-ideal-config/', body);

export const getAdditionalDetailSections = (
  sector: string,
  qualification: string,
  min_experience: number | string,
  max_experience: number | string,
) =>
  get<{ fields?: Record<string, { is_visible?: boolean }> }>(
    'API_URL',
    path`api/employer/jobposting/get-profile-config?qualification=${qualification}&min_experience=${min_experience}&max_experience=${max_experience}&sector=${sector}`,
    'bearer',
  );

export const getJobTitles = <T>({ job_title }: { job_title: string }) =>
  suggest<T>(
    path`generic-keyword?context=jobtitles_static&api_key=${key}&term=${job_title}&append_manual_entries=true&index_version=v2`,
  );

export const getJobTitlesV2 = <T>({ job_title, limit }: { job_title: string; limit: number }) =>
  suggest<T>(path`jobrolerelations?api_key=${key}&search_term=${job_title}&source=quenvar&size=${limit}`);

export const getJobCategoryForCustomJobTitle = <T>({ job_title }: { job_title: string }) =>
  suggest<T>(path`fetchjobcategories?api_key=${key}&jobtitle=${job_title}&source=employer`);

export const getSkillSuggestion = <T>(term: string, size = 20) =>
  suggest<T>(path`search/skill/?api_key=${key}&search_term=${term}&size=${size}`);

export const getSuggestionsBasedOnLastSkill = <T>(
  job_title: string,
  last_skill: string,
  sector: string,
  size = 20,
  selectedSkills: { value: string }[] = [],
) =>
  suggest<T>(
    path`suggest/skill/?last_skill=${last_skill}&job_title=${job_title}&sector=${sector}&size=${size}` +
      selectedSkills.map(({ value }) => path`&selectedSkills=${value}`).join('') +
      path`&api_key=${key}`,
  );

export const getPreSelectedSkills = <T>(job_title: string, sector: string) =>
  suggest<T>(path`preselection?api_key=${key}&context=skill&job_title=${job_title}&sector=${sector}&size=25`);

export const getAdditionalDetailsFieldValues = <T>(
  context: string,
  job_title: string,
  sector: string,
  qualification: string,
) =>
  suggest<T>(
    path`preselection?api_key=${key}&context=${context}&job_title=${job_title}&sector=${sector}&qualification=${qualification}`,
  );

export interface ReachMeterRequest {
  city: string;
  sector: string;
  job_title: string;
  english_score: string;
  qualification: string;
  gender: string;
  max_distance: number | string;
  /** The older form asks for a range by its name, the newer one for months. */
  experience?: string;
  min_experience?: number;
  max_experience?: number;
}

export const getCandidateReachMeterConfig = <T>(body: ReachMeterRequest) =>
  post<T>('API_IQT', '/get-candidates-reach-meter-config/', body);

export const getJobPostInfo = <T>(id: Id) =>
  get<Record<string, T>>('SERVICING_MS', path`suggestion/v1/?data=${toBase64(JSON.stringify([id]))}`, 'bearer');

export const getSuggetions = (body: { job_post_ids: Id[] }) =>
  post<{ job_post_id: number; should_show_suggestion: boolean }[]>('API_IQT', 'get-iqt-suggestion/', body, 'bearer');

export const getSuggestionConfig = <T>(id: Id) =>
  get<{ should_show_suggestion?: boolean; existing_config?: T; suggestion_config?: T }>(
    'API_IQT',
    path`get-iqt-suggestion-config/${id}`,
    'bearer',
  );
