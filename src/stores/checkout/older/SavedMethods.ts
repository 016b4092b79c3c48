/*
 * Loads the cards and UPI ids of earlier payments and keeps them for the checkout. Cards come from
 * the payments service and get their bank from a second request for each card; UPI ids come from
 * the phone's storage. Lists are replaced as a whole, never edited, because `observableRef`
 * notices nothing else.
 */
import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { getCardInfo, getSavedCardList, type ListedCard, type VendorMethod } from '@/api/endpoints/payments';
import { STATUS } from '@/core/ApiResult';
import { Latest } from '@/core/session/Latest';
import { LoginModel } from '@/core/session/LoginModel';
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { isBankDown } from '../cardOutages';
import { type SavedUpiEntry, SavedUpiModel } from './SavedUpiModel';

/**
 * The fields about the bank stay undefined if the request for the card's bank failed.
 */
export interface KnownCard extends ListedCard {
  /** Its position in the list. */
  id: number;
  bank?: string;
  juspay_bank_code?: string;
  outage?: boolean;
  card_selected?: boolean;
  tokenize?: boolean;
}

/** The cards and UPI ids that the employer has paid with. */
export class SavedMethods {
  saveCardList: readonly KnownCard[] = [];
  saveUpiList: readonly SavedUpiEntry[] = [];
  /** The outages of cards and banks that the payment vendor reports. */
  outages: readonly VendorMethod[] = [];
  readonly #frame: ErrorFrame;
  readonly #loads = new Latest();

  constructor(frame: ErrorFrame) {
    this.#frame = frame;
    observeFields(this, { saveCardList: observableRef, saveUpiList: observableRef, outages: observableRef });
  }

  async callGetUserSavedCards(): Promise<void> {
    this.#frame.isLoading = true;
    const answer = await callAPIs(getSavedCardList(LoginModel.data.user_id ?? ''));
    // After a failed request the earlier list stays.
    if (answer.status === STATUS.SUCCESS) await this._setSavedCardList(answer.data);
    this.#frame.isLoading = false;
  }

  /** Loads the bank of each card, one after the other. */
  async _setSavedCardList({ cards }: { cards: ListedCard[] }): Promise<readonly KnownCard[]> {
    // A later call makes this one outdated, so a slow earlier load can't overwrite a newer list.
    const isWanted = this.#loads.begin();
    const known: KnownCard[] = [];
    for (const [id, card] of cards.entries()) {
      const answer = await callAPIs(getCardInfo(card.isin ?? ''));
      if (!isWanted()) return this.saveCardList;
      // Added before the answer is checked, so a card without a known bank is still listed, and
      // `known[id]` is this card.
      known.push({ ...card, id });
      if (answer.status === STATUS.ERROR) continue;
      const { bank, juspay_bank_code } = answer.data;
      // The outage is worked out once, from `outages` as it is at this moment.
      Object.assign(known[id]!, { bank, juspay_bank_code, outage: isBankDown(this.outages, answer.data) });
    }
    // Set after the loop, so nobody sees a list that is half loaded.
    this.saveCardList = known;
    return known;
  }

  async _setSavedUpiList(): Promise<void> {
    // If the stored list is missing or unreadable, the present one stays.
    this.saveUpiList = (await SavedUpiModel.read()) ?? this.saveUpiList;
  }

  _setList(): readonly KnownCard[] {
    return this.saveCardList;
  }

  _getSavedUpiLis(): readonly SavedUpiEntry[] {
    return this.saveUpiList;
  }

  tokenizeCard(position: number, tokenize: boolean): void {
    // Copies the card at `position` and keeps the other objects. A position outside the list
    // changes no card.
    this.saveCardList = this.saveCardList.map((card, index) => (index === position ? { ...card, tokenize } : card));
  }
}
