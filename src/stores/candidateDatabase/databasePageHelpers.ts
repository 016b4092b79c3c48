import type { DatabaseFilterOption } from '@/api/endpoints/candidateDatabase';
import { dateDiff, type DateInput } from '@/core/utility/dates';

/** The tabs' names in requests, by position. */
export const tabMappings = ['responses', 'matched', 'unlocked'] as const;
export const tabIndexMappings = { responses: 0, matched: 1, unlocked: 2 } as const;

export const candidatesPerPage = 10;

/** Labels by the service's codes. An unknown code has no label. */
type Labels = Readonly<Record<string | number, string | undefined>>;

export const experienceMap: Labels = { fresher: 'Fresher', experience: 'Experienced' };

export const qualificationMap: Labels = {
  less_than_tenth: '< 10th pass',
  tenth: '10th pass or above',
  twelfth: '12th pass or above',
  graduate: 'Graduate / Post Graduate',
};

export const englishMap: Labels = {
  1: 'Does not speak english',
  2: 'Speaks thoda english',
  3: 'Speaks good english',
  4: 'Speaks fluent english',
};

/** Filters whose values are sent together as `skills`. */
export const skillsKeys = ['industry_experience', 'skills', 'languages', 'speciality', 'type', 'should have', 'branch'];

const fromTo = (header: string): DatabaseFilterOption => ({
  datasource: {
    metaData: { header, visibleInTabs: [tabIndexMappings.matched], isTextInput: true },
  },
});

/** Filters with text fields. They replace the options that the service offers. */
export const supplementaryFilterConfigs: Readonly<Record<string, DatabaseFilterOption | undefined>> = {
  age: fromTo('AGE'),
  salary: fromTo('SALARY'),
};

const EARTH_RADIUS_KM = 6371;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Straight-line distance (km) between two places. Null if one of them isn't known. */
export function getDistance(
  lat1?: number,
  lon1?: number,
  lat2?: number,
  lon2?: number,
  decimals = 1,
  hasUnit = false,
  prefix = '',
): string | null {
  if (!lat1 || !lon1 || !lat2 || !lon2) return null;
  const a =
    Math.sin(radians(lat2 - lat1) / 2) ** 2 +
    Math.sin(radians(lon2 - lon1) / 2) ** 2 * Math.cos(radians(lat1)) * Math.cos(radians(lat2));
  const distance = (2 * EARTH_RADIUS_KM * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a))).toFixed(decimals);
  return hasUnit ? `${prefix}${distance} KM` : distance;
}

/** How long ago a date was, in days or months. A date in 5 days counts as 5 days ago. */
function elapsed(date: DateInput): string | null {
  const now = Date.now();
  const days = Math.abs(dateDiff(date, 'd', now));
  if (Number.isNaN(days)) return null;
  if (days === 0 || (days === 1 && Math.abs(dateDiff(date, 'h', now)) <= 24)) return 'today';
  if (days === 1) return '1 day ago';
  return days <= 30 ? `${days} days ago` : `${Math.ceil(days / 30)} months ago`;
}

export function getLastActiveString(date?: DateInput | null): string | null {
  const time = date ? elapsed(date) : null;
  return time && `Last active ${time}`;
}

export function getLastUnlockedTagString(date?: DateInput | null, jobTitle?: string | null): string | null {
  const time = date ? elapsed(date) : null;
  return time && jobTitle ? `Last unlocked ${time} on ${jobTitle} job` : time;
}

const experiences: Labels = {
  '1_2_years': '1-2 Years of Exp',
  '2_5_years': '2-5 Years of Exp',
  gt_2_years: '2+ Years of Exp',
  gt_5_years: '5+ Years of Exp',
};
export const getExperienceString = (code: string): string => experiences[code] ?? 'Fresher';
