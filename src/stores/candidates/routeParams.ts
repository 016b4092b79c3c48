import type { Id } from '@/api/endpoint';
import type { JobPostListItem } from '@/api/endpoints/jobPosts';

/** The candidates of one job post. Links name only its `id`. */
export interface ViewCandidatesParams {
  id: Id;
  jobTitle?: string;
  salary?: string;
  number?: string;
  location?: string;
  companyName?: string;
  is_wallet_user?: boolean;
  item?: JobPostListItem;
  /** The tab to open first: 0 responses, 1 database, 2 unlocked. */
  page?: number;
  /** Going back leads to the home, since nothing lies below. */
  showHome?: boolean;
  /** What the candidates are searched by at first. */
  params?: { missed_call?: boolean };
}

/** The candidate database of one job post. */
export interface DatabasePageParams {
  jobpost_id: Id;
  /** The tab to open first: 0 responses, 1 database, 2 unlocked. */
  tab: number;
}

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    ViewCandidatesNew: ViewCandidatesParams;
    HiredPlanViewCandidatesNew: ViewCandidatesParams;
    DatabasePage: DatabasePageParams;
  }
}
