/*
 * Builds the body of a candidate search in two formats. searchPayload merges filters, job, paging
 * and term into one flat object, where job fields win over filters of the same name. legacySearch
 * takes an object with such keys and rewrites codes, distance and sort order for the older
 * service, using the lookup functions below.
 */
import type { Id } from '@/api/endpoint';
import { AppConstants } from '@/core/AppConstants';
import { capitalize } from '@/core/utility/labels';
import { candidatesPerPage, tabMappings } from './databasePageHelpers';
import type { Filters } from './filterOptions';

export interface CandidateSearchRequest {
  /** 0 responses, 1 database, 2 unlocked */
  tab: number;
  offset: number;
  limit: number;
  filters: Filters;
  term: string | null;
  job: { job_title?: string; job_post_id: Id; industry?: string; geo_location?: object; city?: string };
}

export const offsetOf = (page: number): number => (page - 1) * candidatesPerPage;

/**
 * Null and an empty term add no keys at all, while "cook driver" also gives the keywords "cook"
 * and "driver".
 */
export const termFields = (term: string | null) => (term ? { term, keywords: term.split(' ') } : {});

/** The search in the newer service's format. */
export const searchPayload = ({ tab, offset, limit, filters, term, job }: CandidateSearchRequest) => ({
  source: 'app',
  type: tabMappings[tab],
  ...filters,
  ...job,
  limit,
  offset,
  timestamp: Date.now(),
  session_id: AppConstants.SESSION_ID,
  ...termFields(term),
});

const legacyQualifications: Record<string, string | undefined> = {
  less_than_tenth: '< 10th pass',
  twelfth: '12th pass',
  graduate: 'Graduate',
};
const legacyEnglish: Record<string, string | undefined> = {
  no_english: 'No English',
  thoda_english: 'Thoda English',
  good_english: 'Good English',
  fluent_english: 'Fluent English',
};

// The older service expects labels instead of codes.
export const getLegacyQualificationValue = (code: string): string => legacyQualifications[code] ?? '10th pass';
export const getLegacyEnglishValue = (code: string): string | undefined => legacyEnglish[code];
export const getLegacyCandidateStatusValue = (code: string): string => capitalize(code.replaceAll('_', ' '));

const legacyValues = {
  qualification: getLegacyQualificationValue,
  english: (code: string) => getLegacyEnglishValue(code) ?? null,
  candidate_status: getLegacyCandidateStatusValue,
};

/**
 * A max_distance of 999 is sent as location_distance 0, while 10 stays 10.
 */
const ANYWHERE = 999;

/** Converts a search to the older service's format, in which page, job post and tab are part of the address. */
export function legacySearch(payload: Filters): Filters {
  const { sort, max_distance, limit, offset, job_post_id, type, geo_location, city, industry, ...others } = payload;
  // The rest pattern has made a new object, so replacing values below leaves the caller's payload
  // unchanged.
  const search: Record<string, unknown> = others;
  for (const [key, legacyValue] of Object.entries(legacyValues)) {
    // A single code becomes an array of one label. Missing values are skipped, or an absent
    // qualification would turn into the '10th pass' fallback.
    if (search[key]) search[key] = [search[key]].flat().map((code) => legacyValue(String(code)));
  }
  // Any other sort, even a missing one, counts as by location, so exactly one of the two flags is
  // true.
  const isByActivity = sort === 'active';
  return {
    ...search,
    ...(max_distance ? { location_distance: max_distance === ANYWHERE ? 0 : max_distance } : { max_distance }),
    sort_active: isByActivity,
    sort_location: !isByActivity,
  };
}
