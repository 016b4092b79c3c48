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

const LEAST_LETTERS = 3;
const PAUSE = 200;
/** What has found no connection is searched for again: the word of it doesn't lie over the map for longer. */
const AGAIN_AFTER = 2000;

/** Finds the interview address on the map by what the employer types. */
export class AddressSearch {
  addressText = '';
  foundPlaces: readonly FoundPlace[] = [];
  /** Why there is nothing to choose from. */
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
    if (text.trim().length < LEAST_LETTERS) return this.#show();
    this.#searchIn(PAUSE, text, isWanted);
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
      if (isOffline) this.#searchIn(AGAIN_AFTER, text, isWanted);
      return this.#show([], isOffline ? AppConstants.NO_INTERNET : AppConstants.SOMETHING_WENT_WRONG);
    }
    const { predictions } = result.data;
    this.#show(predictions, predictions.length ? '' : AppStrings.no_address_found);
  }

  #show(places: readonly FoundPlace[] = [], hint = ''): void {
    this.foundPlaces = places;
    this.addressHint = hint;
  }

  /** Makes it the interview address. When that fails, the employer is back at the choice. */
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

  /** What is on its way isn't wanted any more. */
  endSearch(): void {
    this.#searches.drop();
  }
}
