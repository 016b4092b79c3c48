/*
 * Loads the cities, or the localities of one city, through `loadDaily` and offers them filtered by
 * the search text. Both loads hand their promise to `#show`, which sets the loading and error
 * fields that the two lists share and passes the data on only after a success. The getters derive
 * their results from the full lists, so a new search text needs no new request.
 */
import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { type CityItem, cityMapping, getCityList, getLocalities, localityList } from '@/api/endpoints/jobForm';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { storageKeys } from '@/core/session/keys';
import { observeFields } from '@/core/stores/observeFields';
import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { holds } from '@/core/utility/holds';
import { errorTypeOf } from '@/ui/failures';
import { errorTypes } from '@/ui/widgets/errorTypes';
import { loadDaily } from './loadDaily';

const { CITY_API_SUCCESS, CITY_API_ERROR, LOCALITY_API_SUCCESS, LOCALITY_API_ERROR } = AnalyticsEvents;

/**
 * Logs one of the two events by the outcome and returns the result unchanged, failures included.
 * It runs inside the callback for `loadDaily`, so a list that needs no request logs neither event.
 */
async function download(
  request: Parameters<typeof callAPIs>[0],
  [success, failure]: [success: string, failure: string],
): Promise<ApiResult> {
  const result = await callAPIs(request);
  if (result.status === STATUS.SUCCESS) AppAnalytics.logEvent(success);
  else AppAnalytics.logEvent(failure, { error: String(result.error) });
  return result;
}

/** The places in one picker: the cities, or the localities of one city. */
export class CityLocalityStore extends ScreenBaseStore {
  /** The search text. */
  enteredText = '';
  originalCityList: CityItem[] = [];
  originalLocalityList: string[] = [];

  constructor() {
    super();
    // Both lists are tracked by reference: assign a new array, since a change inside the old one
    // would not update the getters.
    observeFields(this, { originalCityList: observableRef, originalLocalityList: observableRef });
  }

  /** The cities that match the search. */
  get cityData(): CityItem[] {
    return this.originalCityList.filter(({ display_name }) => this.#matches(display_name));
  }

  get localityData(): string[] {
    return this.originalLocalityList.filter((name) => this.#matches(name));
  }

  async callGetCityList(): Promise<void> {
    const load = loadDaily(storageKeys.CITY_LIST, cityMapping, () =>
      download(getCityList(), [CITY_API_SUCCESS, CITY_API_ERROR]),
    );
    await this.#show(load, (cities) => {
      this.originalCityList = Object.values(cities);
    });
  }

  /** With `isShown` false, the localities are only loaded into the cache. */
  async callGetLocalityList(city: string, isShown = true): Promise<void> {
    // The key starts with the city, so the lists of two cities don't replace each other.
    const load = loadDaily(city + storageKeys.LOCALITY_LIST, localityList, () =>
      download(getLocalities(city.toLowerCase()), [LOCALITY_API_SUCCESS, LOCALITY_API_ERROR]),
    );
    // Returns before `#show`, so this load leaves the shown list, the loading state and the error
    // fields as they are.
    if (!isShown) return void (await load);
    await this.#show(load, (localities) => {
      this.originalLocalityList = localities;
    });
    // This event is sent a second time on purpose, without the error, since the reports expect double counts.
    if (this.showErrorValue === errorTypes.SOMETHING_WENT_WRONG) AppAnalytics.logEvent(LOCALITY_API_ERROR);
  }

  async #show<T>(load: Promise<ApiResult<T>>, take: (data: T) => void): Promise<void> {
    this.isLoading = true;
    this.showErrorValue = 0;
    this.showTryAgain = false;
    const result = await load;
    this.isLoading = false;
    // After a failure `take` isn't called, so the list of an earlier load stays in place beside
    // the error.
    if (result.status === STATUS.SUCCESS) return take(result.data);
    this.showErrorValue = errorTypeOf(result);
    this.showTryAgain = true;
  }

  #matches(name: string): boolean {
    return holds(name, this.enteredText);
  }
}
