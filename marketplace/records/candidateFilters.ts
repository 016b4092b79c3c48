/*
 * Builds the filter panel of the candidate lists for one job post: the choices on offer, their
 * order, and the values chosen in advance. The choices come from fixed lists and from the skills
 * of the job title, the preselected values from the form of the post. `matchedCountOf` runs a
 * search with the same preselection, so a change here also changes the count it returns. The codes
 * have to stay in step with those that `searchCandidates` compares.
 */
import { positionOf } from './cities';
import { findTitle } from './jobCatalogue';
import { type JobPost, takesFreshers } from './jobPosts';
import { spokenLanguages } from './people';

type Choice = [value: string | number, label: string];

/**
 * Wraps choices in the structure shared by all filters. `more` is spread last, so it can override
 * the defaults, such as visibility in all three tabs. Null choices give null suggestions, as for
 * age and salary, which have no list to choose from.
 */
const filter = (header: string, choices: Choice[] | null, more: object = {}) => ({
  is_mandatory: false,
  should_ask: true,
  datasource: {
    datasource_type: 'static',
    endpoint: null,
    query_params: null,
    user_input_field: null,
    authorization_required: null,
    suggestions: choices?.map(([value, label]) => ({ value, label, selected: false, disabled: false })) ?? null,
    metaData: { header, visibleInTabs: [0, 1, 2], multiselect: true, showToggle: false, accordionOpen: true, ...more },
  },
});

const databaseOnly = { visibleInTabs: [1] };

/** Distances (km) that the filter offers. */
const distances = [5, 10, 20];

/**
 * Ordered from lowest to highest, because the preselection takes the required level and everything
 * after it.
 */
const levels = ['less_than_tenth', 'tenth', 'twelfth', 'graduate'];

/** The filters of the candidate database for a job post, preselected according to the post's requirements. */
export function preselectionOf({ id, form }: JobPost) {
  // A missing or unlisted distance falls back to 999 below: 10 stays 10, but 15 becomes 999, the
  // choice for the whole city.
  const distance = Number(form.max_distance_allowed_in_km);
  // Empty for a title that is not in the catalogue, which leaves the skills filter without choices
  // and without a preselection.
  const skills = findTitle(form.job_title)?.skills ?? [];
  // The order of the keys matters, since `optionsOrder` is derived from it.
  const options = {
    max_distance: filter(
      'DISTANCE',
      [...distances.map((km): Choice => [km, `${km} km`]), [999, 'Anywhere in the city']],
      { ...databaseOnly, multiselect: false },
    ),
    qualification: filter('QUALIFICATION', [
      ['less_than_tenth', '< 10th pass'],
      ['tenth', '10th pass'],
      ['twelfth', '12th pass'],
      ['graduate', 'Graduate'],
    ]),
    experience: filter(
      'EXPERIENCE',
      [
        ['fresher', 'Fresher'],
        ['experience', 'Experienced'],
      ],
      databaseOnly,
    ),
    english: filter('ENGLISH', [
      ['no_english', 'No English'],
      ['thoda_english', 'Thoda English'],
      ['good_english', 'Good English'],
      ['fluent_english', 'Fluent English'],
    ]),
    gender: filter('GENDER', [
      ['male', 'Male'],
      ['female', 'Female'],
    ]),
    skills: filter(
      'SKILLS',
      skills.map((skill): Choice => [skill, skill]),
      databaseOnly,
    ),
    languages: filter(
      'LANGUAGES',
      spokenLanguages.map((language): Choice => [language, language]),
      databaseOnly,
    ),
    candidate_status: filter(
      'STATUS',
      [
        ['called_for_interview', 'Called For Interview'],
        ['interviewed', 'Interviewed'],
        ['hired', 'Hired'],
        ['rejected', 'Rejected'],
        ['have_not_talked', 'Have Not Talked'],
      ],
      { visibleInTabs: [0, 2] },
    ),
    age: filter('AGE', null, databaseOnly),
    salary: filter('SALARY', null, databaseOnly),
    exclude_unlocked_duration: filter(
      'UNLOCKED',
      [
        ['7_days', 'Within last 7 days'],
        ['30_days', 'Within last 30 days'],
        ['365_days', 'Ever'],
      ],
      { ...databaseOnly, multiselect: false, showToggle: true },
    ),
  };
  // A post that requires `twelfth` has index 2 in `levels` and preselects `twelfth` and
  // `graduate`. An unknown qualification has index -1, which `Math.max` raises to 0, so every
  // level is preselected.
  return {
    preselection: {
      job_title: form.job_title,
      location: form.location.toLowerCase().replaceAll(' ', '_'),
      city: form.city,
      industry: form.industry,
      geo_location: positionOf(form.city, form.location),
      qualification: levels.slice(Math.max(levels.indexOf(form.qualification), 0)),
      experience: takesFreshers(form) ? ['fresher', 'experience'] : ['experience'],
      skills: skills.map((value) => ({ value })),
      max_distance: distances.includes(distance) ? distance : 999,
      sort: 'relevance',
      exclude_unlocked: false,
    },
    options,
    optionsOrder: [...Object.keys(options), 'exclude_unlocked'],
    sortOptions: filter(
      'SORT BY',
      [
        ['relevance', 'Relevance'],
        ['active', 'Recently active'],
        ['location', 'Distance'],
      ],
      { multiselect: false },
    ),
    // Every fifth job post uses the older candidate list, so that both can be tried.
    shouldUseV3: id % 5 !== 0,
  };
}
