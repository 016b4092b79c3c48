import type { Id } from '@/api/endpoint';
import type { SuggestionItem } from '@/api/endpoints/jobForm';
import { observeFields } from '@/core/stores/observeFields';
import { ADDITIONAL_INFO, type SectionKey } from './AdditionalInfoConstants';
import type { AfterForm } from './AfterForm';
import type { AgeRange } from './jobPost';
import type { JobPostRecord } from './JobPostRecord';

export interface DetailSection {
  key: SectionKey;
  label: string;
  /** It is shown. */
  selected: boolean;
  is_mandatory: boolean;
}

const section = (key: SectionKey, label: string): DetailSection => ({
  key,
  label,
  selected: false,
  is_mandatory: false,
});

/** What can be told of the wanted candidates after the job has been posted. */
export class AdditionalDetails {
  additionalDetailsConfig: Record<SectionKey, DetailSection> = {
    age: section(ADDITIONAL_INFO.KEY_AGE, 'Age'),
    language: section(ADDITIONAL_INFO.KEY_LANGUAGE, 'Preferred Language'),
    asset: section(ADDITIONAL_INFO.KEY_ASSET, 'Assets'),
    degree_and_specialization: section(ADDITIONAL_INFO.KEY_DEGREE_AND_SPECIALISATION, 'Degree and Specialisation'),
    work_industry: section(ADDITIONAL_INFO.KEY_WORK_INDUSTRY, 'Preferred Industry'),
    certification: section(ADDITIONAL_INFO.KEY_CERTIFICATION, 'Certification'),
  };
  /** The option lists that the page has loaded. */
  additonalPageResponses = {
    languagesResponse: [] as SuggestionItem[],
    assetsResponse: [] as SuggestionItem[],
    workIndustryResponse: [] as SuggestionItem[],
    courseAndSpecialisationResponse: [] as SuggestionItem[],
    certificationResponse: [] as SuggestionItem[],
  };

  constructor(_job: JobPostRecord) {
    observeFields(this);
  }

  async getAdditionalDetailsConfigFromApi(): Promise<void> {
    throw new Error('Not built yet');
  }

  /** What is wrong with a range of ages; "" when nothing is. */
  validateAge(_age: AgeRange | null | undefined): string {
    throw new Error('Not built yet');
  }

  validateAdditonalInfo(): boolean {
    throw new Error('Not built yet');
  }

  async updateAdditionalInfo(_update: { jobId: Id; navigateTo: AfterForm }): Promise<void> {
    throw new Error('Not built yet');
  }
}
