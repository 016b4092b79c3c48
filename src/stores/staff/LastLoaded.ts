import { observableRef } from 'mobx';
import { observeFields } from '@/core/stores/observeFields';

interface Pages {
  readonly hasMore: boolean;
  readonly nextPage: string;
}

/** Tells whether the list that was loaded last, the staff or the payments, has more pages. */
export class LastLoaded {
  lastLoaded: Pages | null = null;

  constructor() {
    observeFields(this, { lastLoaded: observableRef });
  }

  get loadMore(): boolean {
    return this.lastLoaded?.hasMore ?? false;
  }

  /** The query of the next page. */
  get offset(): string {
    return this.lastLoaded?.nextPage ?? 'offset=0&limit=10';
  }
}
