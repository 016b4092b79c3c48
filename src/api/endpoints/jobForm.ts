import { type Described, flag, id, listOf, mapOf, number, orNone, record, text } from '@/core/describe';
import { toBase64 } from '@/core/utility/base64';
import { Config } from '@/settings';
import { get, type Id, path, post, quietly, read } from '../endpoint';
import { salarySuggestions, suggestionConfig } from './confirmationRecords';

/** The suggestion service takes its API key in the query. */
const key = Config.SUGGESTION_MS_API_KEY;

const suggest = (address: string) => get('SUGGESTION_MS_URL', address, 'bearer');

const cityItem = record({ index: number, display_name: text, constant_name: text });
export type CityItem = Described<typeof cityItem>;

export const cityMapping = mapOf(cityItem);

export const getCityList = () => read(cityMapping, get('API_URL', 'api/employerapp/v4/configuration/city-mapping/'));

export const localityList = listOf(text);

export const getLocalities = (city: string) => read(localityList, get('API_JP', path`/get-locations/?city=${city}`));

/** Most places don't belong to a sub-city. For them the answer is empty. */
export const getSubCites = (body: { city: string; location: string }) =>
  read(orNone(record({}, { sub_city: text })), quietly.post('API_JP', '/get-sub-city/', body));

export const getemployerTimings = (body: { city: string }) =>
  read(record({}, { experiments: listOf(text) }), quietly.post('API_JP', '/jobpostconfiguration', body));

const requirementConfig = record(
  {},
  {
    jobQualification: text,
    jobEnglish: text,
    jobExperience: text,
    jobGender: text,
    /** The key of a distance chip. The form marks that chip as ideal, but selects it only if this is text. */
    jobLocationFilter: id,
  },
);
/**
 * The requirements that the marketplace recommends for a job title in its sector and city, as values of the job post.
 */
export type JobRequirementConfig = Described<typeof requirementConfig>;

export const getIdealSectorConfig = (body: { city: string; sector: string; job_title: string }) =>
  read(record({ details: requirementConfig }), post('API_JP', 'get-sector-ideal-config/', body));

export const getAdditionalDetailSections = (
  sector: string,
  qualification: string,
  min_experience: number | string,
  max_experience: number | string,
) =>
  read(
    record({}, { fields: mapOf(record({}, { is_visible: flag, is_mandatory: flag })) }),
    get(
      'API_URL',
      path`api/employer/jobposting/get-profile-config?qualification=${qualification}&min_experience=${min_experience}&max_experience=${max_experience}&sector=${sector}`,
      'bearer',
    ),
  );

const role = record({ term: text, constant_term: text }, { backward_mapping_old_sector: text });

const department = record({ term: text, constant_term: text }, { role_categories: listOf(role) });
export type DepartmentItem = Described<typeof department>;

const title = record(
  { term: text, constant_term: text },
  { job_categories: listOf(department), is_custom_jobtitle: flag, append_others_jc: flag },
);
export type TitleItem = Described<typeof title>;

export const getJobTitles = ({ job_title }: { job_title: string }) =>
  suggest(
    path`generic-keyword?context=jobtitles_static&api_key=${key}&term=${job_title}&append_manual_entries=true&index_version=v2`,
  );

export const getJobTitlesV2 = ({ job_title, limit }: { job_title: string; limit: number }) =>
  read(
    record({}, { data: listOf(title) }),
    suggest(path`jobrolerelations?api_key=${key}&search_term=${job_title}&source=quenvar&size=${limit}`),
  );

export const getJobCategoryForCustomJobTitle = ({ job_title }: { job_title: string }) =>
  read(
    record({}, { data: listOf(department) }),
    suggest(path`fetchjobcategories?api_key=${key}&jobtitle=${job_title}&source=employer`),
  );

const suggestionItem = record(
  { label: text, value: text },
  {
    /** Whether the form selects the option from the start. */
    default_is_selected: flag,
    /** This field and those down to `contexts` belong to skills only. */
    default_is_must_have: flag,
    is_custom: flag,
    is_must_have: flag,
    contexts: listOf(text),
    /** The group in which the option is listed. */
    category: record({ value: text }, { label: text }),
    /** For courses only. */
    specializations: listOf(record({ label: text, value: text }, { default_is_selected: flag })),
  },
);
/** An option that the suggestion service offers for a job post. */
export type SuggestionItem = Described<typeof suggestionItem>;

const suggestions = record({ data: listOf(suggestionItem) });

export const getSkillSuggestion = (term: string, size = 20) =>
  read(suggestions, suggest(path`search/skill/?api_key=${key}&search_term=${term}&size=${size}`));

export const getSuggestionsBasedOnLastSkill = (
  job_title: string,
  last_skill: string,
  sector: string,
  size = 20,
  selectedSkills: { value: string }[] = [],
) =>
  read(
    suggestions,
    suggest(
      path`suggest/skill/?last_skill=${last_skill}&job_title=${job_title}&sector=${sector}&size=${size}` +
        selectedSkills.map(({ value }) => path`&selectedSkills=${value}`).join('') +
        path`&api_key=${key}`,
    ),
  );

export const getPreSelectedSkills = (job_title: string, sector: string) =>
  read(
    suggestions,
    suggest(path`preselection?api_key=${key}&context=skill&job_title=${job_title}&sector=${sector}&size=25`),
  );

export const getAdditionalDetailsFieldValues = (
  context: string,
  job_title: string,
  sector: string,
  qualification: string,
) =>
  read(
    suggestions,
    suggest(
      path`preselection?api_key=${key}&context=${context}&job_title=${job_title}&sector=${sector}&qualification=${qualification}`,
    ),
  );

export interface ReachMeterRequest {
  city: string;
  sector: string;
  job_title: string;
  english_score?: string;
  qualification: string;
  gender: string;
  max_distance: number | string;
  /** The older form sends the name of a range, the newer one its limits in months. */
  experience?: string;
  min_experience?: number;
  max_experience?: number;
}

const reachMeterConfig = record(
  {},
  { reach_percentage: number, frontend_config: record({}, { reach_meter_text: text, reach_meter_color: text }) },
);
/** The share of all candidates who meet a job's requirements, and how it is shown. */
export type ReachMeterConfig = Described<typeof reachMeterConfig>;

export const getCandidateReachMeterConfig = (body: ReachMeterRequest) =>
  read(reachMeterConfig, post('API_IQT', '/get-candidates-reach-meter-config/', body));

/** Loads the salaries that other employers pay for the same work. */
export const getJobPostInfo = (id: Id) =>
  read(salarySuggestions, get('SERVICING_MS', path`suggestion/v1/?data=${toBase64(JSON.stringify([id]))}`, 'bearer'));

export const getSuggetions = (body: { job_post_ids: Id[] }) =>
  read(
    listOf(record({ job_post_id: number, should_show_suggestion: flag })),
    post('API_IQT', 'get-iqt-suggestion/', body, 'bearer'),
  );

export const getSuggestionConfig = (id: Id) =>
  read(suggestionConfig, get('API_IQT', path`get-iqt-suggestion-config/${id}`, 'bearer'));
