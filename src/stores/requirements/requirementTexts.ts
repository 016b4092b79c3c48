/*
 * Maps each requirement with fixed options to its title, its analytics event and the labels of its
 * option values. The keys are derived from the job requirement config, so a requirement added
 * there does not compile until it has texts here or is excluded like the salary. The list of names
 * is taken from the record itself.
 */
import type { JobRequirementConfig } from '@/api/endpoints/confirmationRecords';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';

const events = FeatureAnalyticsEvents.suggestions;

/** Requirements with a fixed set of options. The salary is a range and has its own widget. */
export type ChosenRequirement = Exclude<keyof JobRequirementConfig, 'jobTitle' | 'jobSalary'>;

interface RequirementTexts {
  title: string;
  /** Event that reports a changed selection. */
  event: string;
  /**
   * Keyed by option value. Number-like keys such as 10, 999 and 1000 are enumerated in ascending
   * order, wherever they are written.
   */
  labels: Record<string, string>;
}

/** Texts of the requirements, in the order in which the page shows them. */
export const requirementTexts: Record<ChosenRequirement, RequirementTexts> = {
  jobQualification: {
    title: 'Minimum Qualification',
    event: events.suggestions_page_qualification_options_toggled,
    labels: {
      less_than_tenth: '< 10th pass',
      tenth: '10th pass or above',
      twelfth: '12th pass or above',
      graduate: 'Graduate / Post Graduate',
    },
  },
  jobEnglish: {
    title: 'English',
    event: events.suggestions_page_english_options_toggled,
    labels: {
      1: 'Does not speak English',
      2: 'Speaks thoda English',
      3: 'Speaks good English',
      4: 'Speaks fluent English',
    },
  },
  jobExperience: {
    title: 'Minimum Experience',
    event: events.suggestions_page_experience_options_toggled,
    labels: { '0_6_months': '0 - 6 months', '1_2_years': '1 - 2 years', gt_2_years: 'More than 2 years' },
  },
  jobGender: {
    title: 'Gender',
    event: events.suggestions_page_gender_options_toggled,
    labels: { male: 'Male', female: 'Female', both: 'Both genders allowed' },
  },
  jobLocationFilter: {
    title: 'Distance',
    event: events.suggestions_page_location_options_toggled,
    labels: {
      10: 'All nearby areas (up to 10 Kms)',
      999: 'Anywhere in the city',
      1000: 'Anywhere in the city',
    },
  },
};

/**
 * Object.keys keeps the written order of these names, so moving an entry above changes this list
 * too.
 */
export const chosenRequirements = Object.keys(requirementTexts) as ChosenRequirement[];
