import { jobPostListItem } from '@/api/endpoints/jobPosts';
import { flag, id, number, record, text } from '@/core/describe';
import type { ParamsOf } from '@/core/navigation/useRouteParams';

/** Parameters of the screen with one job post's candidates. Links give only its `id`. */
export const viewCandidatesParams = {
  id,
  jobTitle: text,
  salary: text,
  number: text,
  location: text,
  companyName: text,
  is_wallet_user: flag,
  item: jobPostListItem,
  /** The tab to open first: 0 responses, 1 database, 2 unlocked. */
  page: number,
  /** Whether the way back leads to the home, because no screen lies below. */
  showHome: flag,
  /** The first filter of the candidate lists. */
  params: record({}, { missed_call: flag }),
};
export type ViewCandidatesParams = ParamsOf<typeof viewCandidatesParams>;

/** Parameters of the page that searches the candidate database for one job post. */
export const databasePageParams = {
  jobpost_id: id,
  /** The tab to open first: 0 responses, 1 database, 2 unlocked. */
  tab: number,
};
export type DatabasePageParams = ParamsOf<typeof databasePageParams>;

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    ViewCandidatesNew: ParamsOf<typeof viewCandidatesParams, 'id'>;
    HiredPlanViewCandidatesNew: ParamsOf<typeof viewCandidatesParams, 'id'>;
    DatabasePage: ParamsOf<typeof databasePageParams, 'jobpost_id' | 'tab'>;
  }
}
