import { observableRef } from 'mobx';
import { type ApiResult, STATUS } from '../ApiResult';
import { Latest } from '../session/Latest';
import { observeFields } from './observeFields';

/** The query of a list's first page, unless the list has its own. */
export const FIRST_PAGE = 'offset=0&limit=10';

export interface Page<Item> {
  items: Item[];
  /** The query of the next page, such as "offset=10&limit=10"; undefined on the last page. */
  next?: string;
}

interface Source<Item, Answer> {
  /** Requests the page with this query. */
  ask: (page: string) => Promise<ApiResult<Answer>>;
  pageIn: (answer: Answer) => Page<Item>;
  keyOf: (item: Item) => string | number;
  firstPage?: string;
}

/**
 * A list that is loaded page by page. Loading the first page again outdates all earlier loads. Further pages are loaded
 * one at a time, without the items that are already listed. A failed load changes nothing.
 *
 * MobX observes the array, not its items. A change therefore replaces the array and the changed item, and only the row
 * of that item is redrawn.
 */
export class PagedList<Item extends object, Answer> {
  items: readonly Item[] = [];
  isLoading = false;
  isLoadingMore = false;
  hasMore = false;
  /** Whether `items` is complete, since the last page has been loaded. */
  isWhole = false;
  readonly keyOf: Source<Item, Answer>['keyOf'];
  readonly #source: Source<Item, Answer>;
  readonly #loads = new Latest();
  #next: string;

  constructor(source: Source<Item, Answer>) {
    this.keyOf = source.keyOf;
    this.#source = source;
    this.#next = this.#firstPage;
    observeFields(this, { items: observableRef });
  }

  /** The query of the next page or, once all pages are loaded, of the last one. */
  get nextPage(): string {
    return this.#next;
  }

  get #firstPage(): string {
    return this.#source.firstPage ?? FIRST_PAGE;
  }

  /** Loads the first page. Resolves to undefined if a newer load or a logout has made this one outdated. */
  async load(): Promise<ApiResult<Answer> | undefined> {
    const isWanted = this.#loads.begin();
    this.isLoading = true;
    this.isLoadingMore = false;
    const result = await this.#source.ask(this.#firstPage);
    if (!isWanted()) return undefined;
    this.isLoading = false;
    if (result.status === STATUS.SUCCESS) this.#take(this.#source.pageIn(result.data), []);
    return result;
  }

  /** Appends the next page. Resolves to undefined if there is none, or if another load runs or has begun since. */
  async loadMore(): Promise<ApiResult<Answer> | undefined> {
    if (!this.hasMore || this.isLoading || this.isLoadingMore) return undefined;
    const isWanted = this.#loads.begin();
    this.isLoadingMore = true;
    let asked: string;
    let result: ApiResult<Answer>;
    do {
      asked = this.#next;
      result = await this.#source.ask(asked);
      if (!isWanted()) return undefined;
      // If items have left the service's list meanwhile, this page starts too late. It is requested with a new offset.
    } while (result.status === STATUS.SUCCESS && asked !== this.#next);
    this.isLoadingMore = false;
    if (result.status === STATUS.SUCCESS) this.#take(this.#source.pageIn(result.data), this.items);
    return result;
  }

  #take({ items, next }: Page<Item>, before: readonly Item[]): void {
    const listed = new Set(before.map(this.keyOf));
    const added = items.filter((item) => {
      const isNew = !listed.has(this.keyOf(item));
      listed.add(this.keyOf(item));
      return isNew;
    });
    this.items = [...before, ...added];
    this.hasMore = Boolean(next);
    this.isWhole = !next;
    if (next) this.#next = next.replace(/^\?/, '');
  }

  find(key: string | number): Item | undefined {
    return this.items.find((item) => this.keyOf(item) === key);
  }

  /** Does nothing if the item is no longer listed. */
  change(key: string | number, changes: Partial<Item>): void {
    this.items = this.items.map((item) => (this.keyOf(item) === key ? { ...item, ...changes } : item));
  }

  remove(key: string | number): void {
    const rest = this.items.filter((item) => this.keyOf(item) !== key);
    this.shorten(this.items.length - rest.length);
    this.items = rest;
  }

  /** Call this when `count` items have left the service's list. The next page would otherwise skip as many items. */
  shorten(count: number): void {
    this.#next = this.#next.replace(/offset=(\d+)/, (_, place) => `offset=${Math.max(0, Number(place) - count)}`);
  }

  /** Empties the list, for instance because it belongs to an earlier search. */
  clear(): void {
    this.drop();
    this.items = [];
  }

  /** Makes running loads outdated. The items stay until the next load, but `loadMore` adds nothing to them. */
  drop(): void {
    this.#loads.drop();
    this.isLoading = false;
    this.isLoadingMore = false;
    this.hasMore = false;
    this.isWhole = false;
    this.#next = this.#firstPage;
  }
}
