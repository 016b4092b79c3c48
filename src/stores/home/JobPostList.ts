/*
 * Keeps the state of the job post list, its filter and the offers, and offers small methods that
 * change this state together where fields depend on each other. Loading and errors share
 * `isLoading`, `showErrorValue` and `showTryAgain`, which come from the parent classes. An error
 * is shown by its code, and 0 means none.
 */
import { observeFields } from '@/app/stores/observeFields';
import { AccountState } from './AccountState';
import type { JobFilterOption, JobListResponse, JobPostListItem } from './JobPostListItem';

export interface OfferBannerItem {
  should_use_cta_banner?: boolean;
  cta_title?: string;
  cta_sub_title?: string;
  cta_button_text?: string;
  cta_text?: string;
  mobile_title?: string;
  web_title?: string;
  mobile_description?: string;
  web_description?: string;
  /** Milliseconds since the epoch, or an empty text. */
  expiry?: number | string;
}

/** The list of job posts, page by page, with the offers above it. */
export class JobPostList extends AccountState {
  data: JobPostListItem[] = [];
  /** By the job post's id. */
  perCallCharges: Record<number, number> = {};
  /** Another page follows. */
  loadMore = false;
  isRefreshing = false;
  showHeader = false;

  /**
   * Ends with "&" so that `offset` can follow directly: "?f=all&offset=0&limit=10".
   */
  filter = '?f=all&';
  offset = 'offset=0&limit=10';
  filterData: JobFilterOption[] = [];
  showFilter = false;
  isFilterDisplay = false;
  isFilterApplied = false;

  /** A job post was rejected because the wallet is empty. */
  show_rejection_modal = false;

  offerBannerList: OfferBannerItem[] = [];
  couponText = '';
  couponCode = '';
  couponIcon = '';
  couponIconHeight: number | null = null;
  couponIconWidth: number | null = null;
  offerName = '';
  offerExpiry: number | string = '';
  isFestiveOffer = false;
  isUpgradeRenewalEnabled = false;

  constructor() {
    super();
    // Runs after `super()` because the fields of this class don't exist while the parent
    // constructors run.
    observeFields(this);
  }

  get getList(): JobPostListItem[] {
    return this.data;
  }

  async getPaymentOffers(_refresh = false): Promise<void> {}
  async callGetJobsAPI(_append = false, _refresh = false): Promise<void> {}
  async getIQTSuggestions(_answer: JobListResponse, _page: JobPostListItem[], _append: boolean): Promise<void> {}
  loadList(_answer: JobListResponse, _append: boolean): void {}

  filterDrafts(list: JobPostListItem[]): JobPostListItem[] {
    return list;
  }

  async applyFilter(_option?: JobFilterOption | null, _reset = false): Promise<void> {}

  /**
   * Starting to load clears the previous error, while ending leaves it alone. An error must
   * therefore be set after `toggleLoading(true)`, but may come before or after
   * `toggleLoading(false)`.
   */
  toggleLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
    if (!isLoading) return;
    this.showErrorValue = 0;
    this.showTryAgain = false;
  }

  showError(code: number, showHeader = false, showTryAgain = true): void {
    this.showErrorValue = code;
    this.showHeader = showHeader;
    this.showTryAgain = showTryAgain;
  }

  /**
   * An empty list counts as error 1, with the header and without a retry. If there are job posts,
   * an error already shown stays.
   */
  showErrorOnEmpty(): void {
    if (!this.data.length) this.showError(1, true, false);
  }

  /**
   * Removing the last card doesn't show the empty state; that takes a call of `showErrorOnEmpty`
   * afterwards.
   */
  removeJobCard(id: number): void {
    this.data = this.data.filter((item) => item.id !== id);
  }

  toggleFilter(isShown: boolean): void {
    this.showFilter = isShown;
  }

  toggleShowLowBalanceRejectDialog(isShown: boolean): void {
    this.show_rejection_modal = isShown;
  }
}
