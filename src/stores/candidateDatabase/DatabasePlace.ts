import type { Id } from '@/api/endpoint';
import type { CandidateRecord } from '@/api/endpoints/candidates';
import { observeFields } from '@/core/stores/observeFields';
import type { DatabasePageParams } from '@/stores/candidates/routeParams';
import { tabIndexMappings, tabMappings } from './databasePageHelpers';

/** What the employer is looking at: job post, tab and page. Requests and events contain it. */
export class DatabasePlace {
  readonly jobpost_id: Id;
  /** 0 responses, 1 database, 2 unlocked */
  current_tab: number;
  page_no = 1;
  /** Identifies one search with all its pages in the events. */
  filter_session_id: string | null = null;
  /** Version of the cards' layout, chosen by the service with each list. */
  cardVersion: number | undefined = undefined;

  constructor({ jobpost_id = '', tab = tabIndexMappings.matched }: DatabasePageParams) {
    this.jobpost_id = jobpost_id;
    this.current_tab = tab;
    observeFields(this);
  }

  /** The tab's name in requests. */
  get tabName(): string {
    return tabMappings[this.current_tab] ?? '';
  }

  get isDatabaseTab(): boolean {
    return this.current_tab === tabIndexMappings.matched;
  }

  /** How the employer has got this candidate: from the database, by a call or by an application. */
  leadTypeOf({ mobile_no }: CandidateRecord): 'db' | 'call' | 'apply' {
    if (this.current_tab !== tabIndexMappings.responses) return 'db';
    return mobile_no ? 'call' : 'apply';
  }

  /** Attributes of events about the current search. */
  facts() {
    const { cardVersion, jobpost_id, current_tab, filter_session_id } = this;
    return { cardVersion, jobpost_id, current_tab, filter_session_id };
  }

  /** Attributes of events about the current page. */
  onPage() {
    return { ...this.facts(), page_number: this.page_no };
  }
}
