import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { findPlaces, type FoundPlace, getPlaceDetails, type PlaceDetails } from '@/api/endpoints/places';
import { type Outcome, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { Latest } from '@/core/session/Latest';
import { later } from '@/core/session/timers';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { toastFailure } from '@/ui/failures';
import type { CompanyDetails } from './CompanyDetails';
import type { InterviewPlace } from './InterviewPlace';

const MIN_LETTERS = 3;
/** Debounce (ms): the search begins after this pause in typing. */
const DEBOUNCE = 200;
/** Time (ms) after which a search that found no connection is retried. Until then its message covers the map. */
const RETRY_AFTER = 2000;

/** Searches for the interview address while the employer types. */
export class AddressSearch {
  addressText = '';
  foundPlaces: readonly FoundPlace[] = [];
  /** Tells why there are no results. */
  addressHint = '';
  readonly #searches = new Latest();
  readonly #place: InterviewPlace;
  readonly #details: CompanyDetails;

  constructor(place: InterviewPlace, details: CompanyDetails) {
    this.#place = place;
    this.#details = details;
    observeFields(this, { foundPlaces: observableRef });
  }

  searchAddress(text: string): void {
    this.addressText = text;
    const isWanted = this.#searches.begin();
    if (text.trim().length < MIN_LETTERS) return this.#show();
    this.#searchIn(DEBOUNCE, text, isWanted);
  }

  #searchIn(pause: number, text: string, isWanted: () => boolean): void {
    later(pause, () => {
      if (isWanted()) void this.#search(text, isWanted);
    });
  }

  async #search(text: string, isWanted: () => boolean): Promise<void> {
    const result = await callAPIs(findPlaces(text));
    if (!isWanted()) return;
    if (result.status === STATUS.ERROR) {
      const isOffline = result.kind === 'offline';
      if (isOffline) this.#searchIn(RETRY_AFTER, text, isWanted);
      return this.#show([], isOffline ? AppConstants.NO_INTERNET : AppConstants.SOMETHING_WENT_WRONG);
    }
    const { predictions } = result.data;
    this.#show(predictions, predictions.length ? '' : AppStrings.no_address_found);
  }

  #show(places: readonly FoundPlace[] = [], hint = ''): void {
    this.foundPlaces = places;
    this.addressHint = hint;
  }

  /** Makes a result the interview address. If that fails, the results are shown again. */
  async pickPlace({ description, place_id }: FoundPlace): Promise<void> {
    const { addressText, foundPlaces } = this;
    const isWanted = this.#searches.begin();
    this.addressText = description;
    this.#show();
    const result = await callAPIs(getPlaceDetails(place_id));
    if (!isWanted()) return;
    if (result.status === STATUS.ERROR) toastFailure(result);
    else if ((await this.#save(result.data.result)) !== 'refused') return;
    if (!isWanted()) return;
    this.addressText = addressText;
    this.#show(foundPlaces);
  }

  #save({ name, formatted_address, geometry }: PlaceDetails): Promise<Outcome> {
    this.#place.location_address = `${name}\n${formatted_address}`;
    this.#place.setRegion({ latitude: geometry.location.lat, longitude: geometry.location.lng }, true);
    this.#place.fetchGeo = true;
    return this.#details.saveCompanyDetails(true);
  }

  /** Ignores the answers that are still to come. */
  endSearch(): void {
    this.#searches.drop();
  }
}
