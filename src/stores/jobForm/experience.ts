import type { WorkExperience } from './jobPost';

const YEAR = 12;

const counted = (count: number, unit: string) => `${count} ${unit}${count === 1 ? '' : 's'}`;

/** Puts a number of months into words, such as "2 years 6 months". */
export function getMonthsAndYearText(months: unknown): string | undefined {
  if (typeof months !== 'number' || Number.isNaN(months)) return undefined;
  if (months === 0) return 'Fresher';
  const parts = [
    [Math.floor(months / YEAR), 'year'],
    [months % YEAR, 'month'],
  ] as const;
  return parts
    .filter(([count]) => count > 0)
    .map(([count, unit]) => counted(count, unit))
    .join(' ');
}

const months = [0, 6, ...Array.from({ length: 15 }, (_, index) => (index + 1) * YEAR)];

/** The options for both ends of a range of experience, in months. */
export const experienceOptions = months.map((value) => ({ label: getMonthsAndYearText(value) ?? '', value }));

/** The options between two limits (months, exclusive). With a lower limit of 0, freshers are included. */
export const getFilteredExperienceList = (above: number, below: number) =>
  experienceOptions.filter(({ value }) => (value > above && value < below) || (value === 0 && above === 0));

/** The answer of the older form for a minimum experience in months. */
export const experienceFrom = (months: number): string =>
  months < YEAR ? '0_6_months' : months < 2 * YEAR ? '1_2_years' : 'gt_2_years';

interface AskedExperience {
  newSkillsForm: boolean;
  experience: string;
  work_experience: WorkExperience | null;
}

/** The experience in the format of the reach meter: a range in months for the newer form, a name for the older one. */
export const getWorkExperienceForReachMeter = ({ newSkillsForm, experience, work_experience }: AskedExperience) =>
  newSkillsForm
    ? {
        min_experience: Number(work_experience?.min_experience) || 0,
        max_experience: Number(work_experience?.max_experience) || 6,
      }
    : { experience };
