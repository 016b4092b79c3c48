import type { TopUpConfig, TopUpOrder } from '@/api/endpoints/plans';
import { observeFields } from '@/core/stores/observeFields';
import { costOf, inRupees } from '@/core/utility/amounts';
import { readDate } from '@/core/utility/dates';

/** Something that can be bought on top of a plan. */
export interface TopUpItem {
  /** The item's field in the order request. */
  itemId: Exclude<keyof TopUpOrder, 'source'>;
  itemName: string;
  unitName: string;
  unitPrice: number;
  unitCount: number;
  unitCountMaxLimit: number;
  pricePerUnitName: string;
}

export interface TopUpOffer {
  topUpItems: [jobPosts: TopUpItem, unlocks: TopUpItem];
  cardContent: string;
  topUpExpiry: string;
}

/** Formats a date without leading zeros, e.g. 5/3/2025. Returns any other text unchanged. */
function shortDay(text: string): string {
  const date = readDate(text);
  return date ? [date.getDate(), date.getMonth() + 1, date.getFullYear()].join('/') : text;
}

export function topUpOffer(config: TopUpConfig): TopUpOffer | null {
  const { per_jp_price, per_db_price, max_jp_allowed_per_top_up = 0, max_db_allowed_per_top_up = 0 } = config;
  // Items without a price can't be sold.
  if (!config.top_up_applicable || per_jp_price === undefined || per_db_price === undefined) return null;
  return {
    topUpItems: [
      {
        itemId: 'jp_unit_count',
        itemName: 'Job Posts',
        unitName: 'Job Posts',
        unitPrice: per_jp_price,
        unitCount: 0,
        unitCountMaxLimit: max_jp_allowed_per_top_up,
        pricePerUnitName: 'job post',
      },
      {
        itemId: 'db_unit_count',
        itemName: 'Database Unlocks',
        unitName: 'DB Unlocks',
        unitPrice: per_db_price,
        unitCount: 0,
        unitCountMaxLimit: max_db_allowed_per_top_up,
        pricePerUnitName: 'unlock',
      },
    ],
    cardContent: `Starting at ${inRupees(per_jp_price)} per job post and ${inRupees(per_db_price)} per unlock!`,
    topUpExpiry: shortDay(config.valid_till ?? ''),
  };
}

/** The chosen quantity of one item, and its cost. */
export class TopUpCount {
  unitCount: number;

  constructor(readonly item: TopUpItem) {
    this.unitCount = item.unitCount;
    observeFields(this, { item: false });
  }

  /** Sets a typed quantity. Unlike the buttons, typing can exceed the limit; `error` then says so. */
  setUnitCount(value: string | number): void {
    this.unitCount = Math.trunc(Number(value)) || 0;
  }

  increment(): void {
    if (this.unitCount < this.item.unitCountMaxLimit) this.unitCount = Math.max(this.unitCount + 1, 0);
  }

  decrement(): void {
    this.unitCount = this.unitCount > 0 ? Math.min(this.unitCount - 1, this.item.unitCountMaxLimit) : 0;
  }

  get error(): string {
    const { itemName, unitCountMaxLimit } = this.item;
    const isInRange = this.unitCount >= 0 && this.unitCount <= unitCountMaxLimit;
    return isInRange ? '' : `${itemName} count should be between 0 and ${unitCountMaxLimit}!`;
  }

  get cost(): number {
    return this.error ? 0 : costOf(this.item.unitPrice, this.unitCount);
  }
}
