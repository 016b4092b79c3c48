/** The sections of the page with optional requirements. */
export const ADDITIONAL_INFO = {
  KEY_AGE: 'age',
  KEY_LANGUAGE: 'language',
  KEY_ASSET: 'asset',
  KEY_DEGREE_AND_SPECIALISATION: 'degree_and_specialization',
  KEY_WORK_INDUSTRY: 'work_industry',
  KEY_CERTIFICATION: 'certification',
} as const;

export type SectionKey = (typeof ADDITIONAL_INFO)[keyof typeof ADDITIONAL_INFO];

/** The sections in their initial order on the page. */
export const SECTION_KEYS_ARRAY: SectionKey[] = Object.values(ADDITIONAL_INFO);

/** The names by which the suggestion service knows the sections. */
export const ADDITIONAL_INFO_FIELDS_CONTEXT = {
  KEY_ASSET: 'asset',
  KEY_WORK_INDUSTRY: 'work_industry',
  KEY_CERTIFICATION: 'certification',
  KEY_COURSE_AND_SPCIALISATION: 'course_and_specialization',
  KEY_LANGUAGE: 'language',
} as const;
