import { observeFields } from '@/core/stores/observeFields';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import type { LoadedJob } from './jobPost';
import type { JobPostRecord } from './JobPostRecord';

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
  callCandidatesWithInArray: ChipItem[] = [
    { key: '10', title: 'Nearby areas(up to 10 km)', isSelected: false, sub_city: null },
    { key: '999', title: 'Anywhere in the city', isSelected: false, sub_city: null },
  ];
  /** The days, and the hours, in which candidates may call are asked for. */
  showEmployerTimings = false;
  showEmployerTimingsTime = false;
  /** Null: this city has no such question. */
  showWhatsappOption: boolean | null = false;
  /** Null: the question is not answered. */
  whatsappSelected: boolean | null = false;

  constructor(_job: JobPostRecord) {
    observeFields(this, { topCities: false });
  }

  selectDeselectDistanceWithin(_index: number): void {
    throw new Error('Not built yet');
  }

  setMaidDistance(): void {
    throw new Error('Not built yet');
  }

  removeMaidDistance(): void {
    throw new Error('Not built yet');
  }

  async getSubCities(_job: LoadedJob | null = null): Promise<void> {
    throw new Error('Not built yet');
  }

  async checkCallTimings(): Promise<void> {
    throw new Error('Not built yet');
  }
}
