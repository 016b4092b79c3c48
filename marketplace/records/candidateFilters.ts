import { findTitle } from './jobCatalogue';
import type { JobPost } from './jobPosts';

type Choice = [value: string | number, label: string];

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

/** The filters that the candidate database offers for a job post, with the values that the post suggests. */
export function preselectionOf({ form }: JobPost) {
  const skills = findTitle(form.job_title)?.skills ?? [];
  const options = {
    max_distance: filter(
      'DISTANCE',
      [
        [5, '5 km'],
        [10, '10 km'],
        [20, '20 km'],
        [999, 'Anywhere in the city'],
      ],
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
      [1, 'No English'],
      [2, 'Thoda English'],
      [3, 'Good English'],
      [4, 'Fluent English'],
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
  };
  return {
    preselection: {
      job_title: form.job_title,
      location: form.location.toLowerCase().replaceAll(' ', '_'),
      city: form.city,
      industry: form.industry,
      geo_location: { lat: 19.119, lon: 72.846 },
      qualification: [],
      experience: ['fresher'],
      skills: skills.map((value) => ({ value })),
      max_distance: 999,
      sort: 'relevance',
    },
    options,
    optionsOrder: Object.keys(options),
    sortOptions: filter(
      'SORT BY',
      [
        ['relevance', 'Relevance'],
        ['active', 'Recently active'],
        ['location', 'Distance'],
      ],
      { multiselect: false },
    ),
    shouldUseV3: true,
  };
}
