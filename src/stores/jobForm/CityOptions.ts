import { callAPIs } from '@/api/callAPIs';
import { getemployerTimings, getSubCites } from '@/api/endpoints/jobForm';
import { STATUS } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { Latest } from '@/core/session/Latest';
import { observeFields } from '@/core/stores/observeFields';
import { makeFirstLetterCaps } from '@/core/utility/labels';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import type { LoadedJob } from './jobPost';
import type { JobPostRecord } from './JobPostRecord';

/** Value of `max_distance_allowed_in_km` for a sub-city, such as Noida. The chip of a sub-city has the key "1". */
const SUB_CITY = '1000';
const MAID_DISTANCE = '5';

const distanceChip = (key: string, title: string, sub_city?: string | null): ChipItem => ({
  key,
  title,
  isSelected: false,
  sub_city,
});

/** What depends on the job's city and locality: the distances, and the questions on call times and WhatsApp. */
export class CityOptions {
  readonly topCities = [
    'delhi',
    'mumbai',
    'bengaluru',
    'pune',
    'hyderabad',
    'ahmedabad',
    'surat',
    'kolkata',
    'chennai',
    'vadodara',
    'lucknow',
    'patna',
    'jaipur',
    'coimbatore',
  ];
  /** The sub-city of the locality. Most localities have none. */
  subCity = '';
  /** Whether the form asks on which days candidates may call. */
  showEmployerTimings = false;
  /** Whether the form also asks between which hours they may call. */
  showEmployerTimingsTime = false;
  /** Whether the form offers job updates by WhatsApp. Null while this is loading, and if the city has no such offer. */
  showWhatsappOption: boolean | null = false;
  /** Whether the employer wants these updates. Null if that isn't answered. */
  whatsappSelected: boolean | null = null;
  /** The WhatsApp number before the answer "No". Null if it was the contact number. */
  otherWhatsappNumber: string | null = null;
  /** Whether the questions of this city have been loaded. */
  isCityKnown = false;

  /** Resolves when the loads that are under way have ended. Undefined if there are none. */
  cityLoads: Promise<void> | undefined = undefined;

  readonly #job: JobPostRecord;
  readonly #subCities = new Latest();
  readonly #timings = new Latest();

  constructor(job: JobPostRecord) {
    this.#job = job;
    observeFields(this, { topCities: false, cityLoads: false });
  }

  #load<T>(request: Promise<T>): Promise<T> {
    const loads = Promise.all([this.cityLoads, request]).then(() => {
      if (this.cityLoads === loads) this.cityLoads = undefined;
    });
    this.cityLoads = loads;
    return request;
  }

  /** The distance chips. A posted job may have another sub-city than its locality: then both are offered. */
  get callCandidatesWithInArray(): ChipItem[] {
    const { industry, max_distance_allowed_in_km: distance, sub_city } = this.#job.formInputJson;
    const own = distance === SUB_CITY ? sub_city : '';
    const subCities = [...new Set([this.subCity, own])].filter((name) => name);
    const chips = [
      // Maids live close to their work.
      ...(industry === 'maid' ? [distanceChip(MAID_DISTANCE, '5 Km')] : []),
      distanceChip('10', 'Nearby areas(up to 10 km)', null),
      ...subCities.map((name) => distanceChip('1', `All ${makeFirstLetterCaps(name)}`, name)),
      subCities.length ? distanceChip('999', 'All Delhi / NCR') : distanceChip('999', 'Anywhere in the city', null),
    ];
    return chips.map((chip) => ({
      ...chip,
      isSelected: chip.sub_city ? chip.sub_city === own : chip.key === distance,
    }));
  }

  selectDeselectDistanceWithin(index: number): void {
    const chosen = this.callCandidatesWithInArray[index];
    if (!chosen) return;
    const record = this.#job.formInputJson;
    record.max_distance_allowed_in_km = chosen.sub_city ? SUB_CITY : String(chosen.key);
    record.sub_city = chosen.sub_city;
  }

  /**
   * Call this after a change of sector or locality. If the selected distance is no longer offered, selects the whole
   * city.
   */
  replaceLostDistance(): void {
    const record = this.#job.formInputJson;
    const { industry, max_distance_allowed_in_km: distance, sub_city } = record;
    const isOffered =
      distance === SUB_CITY ? sub_city && sub_city === this.subCity : distance !== MAID_DISTANCE || industry === 'maid';
    if (isOffered) return;
    record.sub_city = '';
    this.selectDeselectDistanceWithin(this.callCandidatesWithInArray.length - 1);
  }

  /**
   * Loads the sub-city of the locality. Pass the job or draft if it has just been loaded: a posted job keeps its
   * distance.
   */
  async getSubCities(loaded: LoadedJob | null = null): Promise<void> {
    const isWanted = this.#subCities.begin();
    const record = this.#job.formInputJson;
    const { city, location } = record;
    const result = await this.#load(callAPIs(getSubCites({ city, location })));
    if (!isWanted()) return;
    const isAnswered = result.status === STATUS.SUCCESS;
    this.subCity = (isAnswered && result.data?.sub_city) || '';
    if (this.subCity) AppAnalytics.logEvent(AnalyticsEvents.SUB_CITY_SHOWN);
    if (loaded && (this.#job.isEdit || (!isAnswered && record.sub_city))) return;
    // Drafts are stored without their sub-city, so it can only be the offered one.
    if (record.max_distance_allowed_in_km === SUB_CITY) record.sub_city ||= this.subCity;
    this.replaceLostDistance();
  }

  async checkCallTimings(): Promise<void> {
    const isWanted = this.#timings.begin();
    this.showEmployerTimings = false;
    this.showEmployerTimingsTime = false;
    this.showWhatsappOption = null;
    this.isCityKnown = false;
    const result = await this.#load(callAPIs(getemployerTimings({ city: this.#job.formInputJson.city })));
    if (!isWanted() || result.status !== STATUS.SUCCESS) return;
    this.isCityKnown = true;
    for (const experiment of result.data.experiments ?? []) {
      if (experiment === 'availability_day_time' || experiment === 'availability_days') {
        this.showEmployerTimings = true;
        this.showEmployerTimingsTime = experiment === 'availability_day_time';
      } else {
        this.showWhatsappOption = true;
      }
    }
  }
}
