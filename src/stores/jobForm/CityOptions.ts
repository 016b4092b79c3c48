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

function distanceChips({ isMaid, subCity }: { isMaid: boolean; subCity?: string | null }): ChipItem[] {
  const chips: ChipItem[] = [{ key: '10', title: 'Nearby areas(up to 10 km)', isSelected: false, sub_city: null }];
  if (isMaid) chips.unshift({ key: MAID, title: '5 Km', isSelected: false });
  if (subCity) {
    chips.push({ key: '1', title: `All ${makeFirstLetterCaps(subCity)}`, isSelected: false, sub_city: subCity });
    chips.push({ key: '999', title: 'All Delhi / NCR', isSelected: false });
  } else {
    chips.push({ key: '999', title: 'Anywhere in the city', isSelected: false, sub_city: null });
  }
  return chips;
}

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
  callCandidatesWithInArray = distanceChips({ isMaid: false });
  /** The days, and the hours, in which candidates may call are asked for. */
  showEmployerTimings = false;
  showEmployerTimingsTime = false;
  /** Null: this city has no such question. */
  showWhatsappOption: boolean | null = false;
  /** Null: the question is not answered. */
  whatsappSelected: boolean | null = false;
  /** It is known which of these questions the city has. */
  isCityKnown = false;

  readonly #job: JobPostRecord;
  readonly #subCities = new Latest();
  readonly #timings = new Latest();

  constructor(job: JobPostRecord) {
    this.#job = job;
    observeFields(this, { topCities: false });
  }

  selectDeselectDistanceWithin(index: number): void {
    const chosen = this.callCandidatesWithInArray[index];
    if (!chosen) return;
    const record = this.#job.formInputJson;
    record.max_distance_allowed_in_km = chosen.sub_city ? SUB_CITY : String(chosen.key);
    record.sub_city = chosen.sub_city;
    this.#selectChosen();
  }

  /** Maids live close to their work: there is a chip for that. */
  setMaidDistance(): void {
    this.#offer({ isMaid: true });
  }

  removeMaidDistance(): void {
    if (!this.callCandidatesWithInArray.some(({ key }) => key === MAID)) return;
    this.#offer({ isMaid: false });
    this.#replace(MAID);
  }

  /** Offers the part of the city that the locality belongs to. A loaded job keeps its own while nothing is known. */
  async getSubCities(loaded: LoadedJob | null = null): Promise<void> {
    const isWanted = this.#job.beginLoad(this.#subCities);
    const { city, location } = this.#job.formInputJson;
    const result = await callAPIs(getSubCites({ city, location }));
    if (!isWanted()) return;
    const isAnswered = result.status === STATUS.SUCCESS;
    const subCity = isAnswered ? result.data?.sub_city : loaded?.sub_city;
    if (isAnswered && subCity) AppAnalytics.logEvent(AnalyticsEvents.SUB_CITY_SHOWN);
    this.#offer({ subCity: subCity || null });
    this.#replace(SUB_CITY);
  }

  async checkCallTimings(): Promise<void> {
    const isWanted = this.#job.beginLoad(this.#timings);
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

  #offer(change: { isMaid?: boolean; subCity?: string | null }): void {
    const chips = this.callCandidatesWithInArray;
    this.callCandidatesWithInArray = distanceChips({
      isMaid: chips.some(({ key }) => key === MAID),
      subCity: chips.find(({ sub_city }) => sub_city)?.sub_city,
      ...change,
    });
    this.#selectChosen();
  }

  /** Takes the whole city in place of a distance that isn't offered any more. */
  #replace(distance: string): void {
    const chips = this.callCandidatesWithInArray;
    const isGone = !chips.some(({ isSelected }) => isSelected);
    if (isGone && this.#job.formInputJson.max_distance_allowed_in_km === distance) {
      this.selectDeselectDistanceWithin(chips.length - 1);
    }
  }

  #selectChosen(): void {
    const record = this.#job.formInputJson;
    const { max_distance_allowed_in_km: chosen } = record;
    for (const chip of this.callCandidatesWithInArray) {
      if (!chip.sub_city) {
        chip.isSelected = chip.key === chosen;
        continue;
      }
      // A draft doesn't tell its sub-city: it means the one that is offered.
      chip.isSelected = chosen === SUB_CITY && (!record.sub_city || record.sub_city === chip.sub_city);
      if (chip.isSelected) record.sub_city = chip.sub_city;
    }
  }
}
