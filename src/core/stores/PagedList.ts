import { observableRef } from 'mobx';
import { type ApiResult, STATUS } from '../ApiResult';
import { Latest } from '../session/Latest';
import { observeFields } from './observeFields';

/** The query text of a list's first page, where the list doesn't name another. */
export const FIRST_PAGE = 'offset=0&limit=10';

export interface Page<Item> {
  items: Item[];
  /** The query text of the next page, such as "offset=10&limit=10"; none after the last one. */
  next?: string;
}

interface Source<Item, Answer> {
  /** Asks for a page by its query text. */
  ask: (page: string) => Promise<ApiResult<Answer>>;
  pageIn: (answer: Answer) => Page<Item>;
  keyOf: (item: Item) => string | number;
  firstPage?: string;
}

/**
 * A list that comes page by page. The newest first page takes the place of whatever is on its way; one further
 * page is loaded at a time; no item is listed twice; a failed load changes nothing.
 *
 * The items are observed as a whole: a change puts a new record into a new list, so that only its row is drawn anew.
 */
export class PagedList<Item extends object, Answer> {
  items: readonly Item[] = [];
  isLoading = false;
  isLoadingMore = false;
  hasMore = false;
  /** Nothing is missing in `items`: the last page has come. */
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

  /** The query text that `loadMore` asks with. After the last page it is still that of the last one. */
  get nextPage(): string {
    return this.#next;
  }

  get #firstPage(): string {
    return this.#source.firstPage ?? FIRST_PAGE;
  }

  /** Loads the first page. Yields nothing when the load isn't wanted any more. */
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

  /** Appends the next page. Yields nothing when there is none, or when another load is under way. */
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
      // When the list got shorter meanwhile, the page may begin too late.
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

  /** Does nothing when the item has left the list meanwhile. */
  change(key: string | number, changes: Partial<Item>): void {
    this.items = this.items.map((item) => (this.keyOf(item) === key ? { ...item, ...changes } : item));
  }

  remove(key: string | number): void {
    const rest = this.items.filter((item) => this.keyOf(item) !== key);
    this.shorten(this.items.length - rest.length);
    this.items = rest;
  }

  /** So many items have left the list of the service: from the old place on, the next page would lack as many. */
  shorten(count: number): void {
    this.#next = this.#next.replace(/offset=(\d+)/, (_, place) => `offset=${Math.max(0, Number(place) - count)}`);
  }

  /** For another job, another search: what was listed doesn't belong to it. */
  clear(): void {
    this.drop();
    this.items = [];
  }

  /** What is on its way isn't wanted any more. What is listed stays until the next load, and gets no further page. */
  drop(): void {
    this.#loads.drop();
    this.isLoading = false;
    this.isLoadingMore = false;
    this.hasMore = false;
    this.isWhole = false;
    this.#next = this.#firstPage;
  }
}
