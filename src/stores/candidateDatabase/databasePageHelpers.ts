import type { DatabaseFilterOption } from '@/api/endpoints/candidateDatabase';
import { dateDiff, type DateInput } from '@/core/utility/dates';

/** The page's tabs by their position, as the candidate service calls them. */
export const tabMappings = ['responses', 'matched', 'unlocked'] as const;
export const tabIndexMappings = { responses: 0, matched: 1, unlocked: 2 } as const;

export const candidatesPerPage = 10;

/** Labels by the service's codes. A code that isn't there has none. */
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

/** The filters whose values are all skills to the search. */
export const skillsKeys = ['industry_experience', 'skills', 'languages', 'speciality', 'type', 'should have', 'branch'];

const fromTo = (header: string): DatabaseFilterOption => ({
  datasource: {
    metaData: { header, visibleInTabs: [tabIndexMappings.matched], isTextInput: true },
  },
});

/** These two are typed in, whatever the service offers. */
export const supplementaryFilterConfigs: Readonly<Record<string, DatabaseFilterOption | undefined>> = {
  age: fromTo('AGE'),
  salary: fromTo('SALARY'),
};

const EARTH_RADIUS = 6371;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The way between two places in kilometres, as the crow flies; null when one of them isn't known. */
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
  const distance = (2 * EARTH_RADIUS * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a))).toFixed(decimals);
  return hasUnit ? `${prefix}${distance} KM` : distance;
}

/** How long ago, in days and months; a day in the future counts like one in the past. */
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
