/**
 * Builds the selectable options for the additional requirements of a job, as lists keyed by
 * request context. Every entry passes through one helper that derives the value from the label,
 * "MS Office" becoming "ms_office", and applies extra fields last so that they can add to or
 * replace the defaults. Two further helpers build on it to attach a category, and for courses a
 * nested list of specialisations.
 */
const option = (label: string, more: object = {}) => ({
  label,
  value: label.toLowerCase().replaceAll(' ', '_'),
  default_is_selected: false,
  ...more,
});

/**
 * Puts several labels under one category. The category value is only lowercased, so unlike an
 * option value it would keep spaces.
 */
const grouped = (group: string, ...labels: string[]) =>
  labels.map((label) => option(label, { category: { label: group, value: group.toLowerCase() } }));

/**
 * The explicit "*" replaces the value "any" that the label would give.
 */
const course = (label: string, group: string, ...specializations: string[]) =>
  option(label, {
    category: { label: group, value: group.toLowerCase() },
    // "Any" comes first, since the app selects the first specialisation together with the course.
    specializations: [option('Any', { value: '*' }), ...specializations.map((name) => option(name))],
  });

/** Options on the page for additional requirements, by the `context` parameter of the request. */
export const formOptions: Record<string, object[]> = {
  language: ['English', 'Hindi', 'Marathi', 'Tamil', 'Telugu', 'Kannada', 'Bengali'].map((name) => option(name)),
  asset: ['Two-wheeler', 'Driving licence', 'Smartphone', 'Laptop', 'Aadhaar card'].map((name) => option(name)),
  work_industry: [
    ...grouped('Services', 'Hospitality', 'Healthcare', 'Education', 'Security'),
    ...grouped('Trade', 'Retail', 'E-commerce', 'Wholesale'),
    ...grouped('Industry', 'Manufacturing', 'Construction', 'Textiles'),
  ],
  certification: [
    ...grouped('Computer', 'Tally', 'MS Office', 'Digital Marketing'),
    ...grouped('Trade', 'Electrician', 'Fitter', 'Food Safety'),
  ],
  course_and_specialization: [
    course('B.Com', 'Graduate', 'Accounts', 'Banking'),
    course('B.Sc', 'Graduate', 'Nursing', 'Computer Science', 'Chemistry'),
    course('BA', 'Graduate', 'English', 'Economics'),
    course('ITI', 'Diploma', 'Electrician', 'Fitter', 'Welder'),
  ],
};
