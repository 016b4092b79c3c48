import type { Id } from '@/api/endpoint';
import type { CandidateRecord } from '@/api/endpoints/candidates';
import { observeFields } from '@/core/stores/observeFields';
import type { DatabasePageParams } from '@/stores/candidates/routeParams';
import { tabIndexMappings, tabMappings } from './databasePageHelpers';

/** Where on the page the employer is. Every request and every event tells of it. */
export class DatabasePlace {
  readonly jobpost_id: Id;
  /** 0 responses, 1 database, 2 unlocked */
  current_tab: number;
  page_no = 1;
  /** Holds the searches of one choice of filters together. */
  filter_session_id: string | null = null;
  /** The layout of the candidates' cards, as the last list wants it. */
  cardVersion: number | undefined = undefined;

  constructor({ jobpost_id = '', tab = tabIndexMappings.matched }: DatabasePageParams) {
    this.jobpost_id = jobpost_id;
    this.current_tab = tab;
    observeFields(this);
  }

  /** The tab as the candidate service calls it. */
  get tabName(): string {
    return tabMappings[this.current_tab] ?? '';
  }

  get isDatabaseTab(): boolean {
    return this.current_tab === tabIndexMappings.matched;
  }

  /** How a candidate came to the employer: from the database, by a call, or by an application. */
  leadTypeOf({ mobile_no }: CandidateRecord): 'db' | 'call' | 'apply' {
    if (this.current_tab !== tabIndexMappings.responses) return 'db';
    return mobile_no ? 'call' : 'apply';
  }

  /** What an event tells of the search in force, and with `onPage` of its page. */
  facts() {
    const { cardVersion, jobpost_id, current_tab, filter_session_id } = this;
    return { cardVersion, jobpost_id, current_tab, filter_session_id };
  }

  onPage() {
    return { ...this.facts(), page_number: this.page_no };
  }
}
