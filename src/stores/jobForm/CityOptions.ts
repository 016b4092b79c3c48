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

/** The distance of a job post for one sub-city; the chip of the sub-city has another key. */
const SUB_CITY = '1000';
const MAID = '5';

const distanceChip = (key: string, title: string, sub_city?: string | null): ChipItem => ({
  key,
  title,
  isSelected: false,
  sub_city,
});

/** What the city and the locality decide: the distances to choose from, and how candidates may reach the employer. */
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
  /** The part of the city that the locality belongs to; most belong to none. */
  subCity = '';
  /** The days, and the hours, in which candidates may call are asked for. */
  showEmployerTimings = false;
  showEmployerTimingsTime = false;
  /** Null: this city has no such question. */
  showWhatsappOption: boolean | null = false;
  /** Null: the question is not answered. */
  whatsappSelected: boolean | null = null;
  /** It is known which of these questions the city has. */
  isCityKnown = false;

  readonly #job: JobPostRecord;
  readonly #subCities = new Latest();
  readonly #timings = new Latest();

  constructor(job: JobPostRecord) {
    this.#job = job;
    observeFields(this, { topCities: false });
  }

  /** The distances to choose from. A posted job may have another part of the city than the one that is offered. */
  get callCandidatesWithInArray(): ChipItem[] {
    const { industry, max_distance_allowed_in_km: distance, sub_city } = this.#job.formInputJson;
    const own = distance === SUB_CITY ? sub_city : '';
    const subCities = [...new Set([this.subCity, own])].filter((name) => name);
    const chips = [
      // Maids live close to their work.
      ...(industry === 'maid' ? [distanceChip(MAID, '5 Km')] : []),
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

  /** After another sector or locality was chosen: the whole city takes the place of a distance that has gone with it. */
  replaceLostDistance(): void {
    const record = this.#job.formInputJson;
    const { industry, max_distance_allowed_in_km: distance, sub_city } = record;
    const isOffered =
      distance === SUB_CITY ? sub_city && sub_city === this.subCity : distance !== MAID || industry === 'maid';
    if (isOffered) return;
    record.sub_city = '';
    this.selectDeselectDistanceWithin(this.callCandidatesWithInArray.length - 1);
  }

  /** Offers the part of the city that the locality belongs to. A posted job keeps what it was loaded with. */
  async getSubCities(loaded: LoadedJob | null = null): Promise<void> {
    const isWanted = this.#subCities.begin();
    const record = this.#job.formInputJson;
    const { city, location } = record;
    const result = await callAPIs(getSubCites({ city, location }));
    if (!isWanted()) return;
    const isAnswered = result.status === STATUS.SUCCESS;
    this.subCity = (isAnswered && result.data?.sub_city) || '';
    if (this.subCity) AppAnalytics.logEvent(AnalyticsEvents.SUB_CITY_SHOWN);
    if (loaded && (this.#job.isEdit || (!isAnswered && record.sub_city))) return;
    // A draft doesn't tell its sub-city: it means the one that is offered.
    if (record.max_distance_allowed_in_km === SUB_CITY) record.sub_city ||= this.subCity;
    this.replaceLostDistance();
  }

  async checkCallTimings(): Promise<void> {
    const isWanted = this.#timings.begin();
    this.showEmployerTimings = false;
    this.showEmployerTimingsTime = false;
    this.showWhatsappOption = null;
    this.isCityKnown = false;
    const result = await callAPIs(getemployerTimings({ city: this.#job.formInputJson.city }));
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
