import type { JobRequirementConfig, ReachMeterConfig } from '@/api/endpoints/jobForm';
import { observeFields } from '@/core/stores/observeFields';
import type { JobPostRecord } from './JobPostRecord';

/** Which questions a title and its sector bring, and the answers that are filled in beforehand. */
export class RequirementPresets {
  showQualifications = true;
  showEnglishExp = true;
  showGender = true;
  showExp = true;
  /** "Are you okay with receiving 20 calls/day?" */
  showTapOff = false;
  showWFH = false;
  showCharges = false;
  /** The job category is asked for: a typed title doesn't tell it. */
  showIndustry = false;
  ideal_config: JobRequirementConfig = {};
  reach_meter_config: ReachMeterConfig = {};

  constructor(_job: JobPostRecord) {
    observeFields(this);
  }

  hideShowData(showQualifications = true, showEnglishExp = true, showGender = true, showExp = true): void {
    Object.assign(this, { showQualifications, showEnglishExp, showGender, showExp });
  }

  checkAdditionalCharges(): void {
    throw new Error('Not built yet');
  }

  async prePopulateData(): Promise<void> {
    throw new Error('Not built yet');
  }

  /** Asks once for each title, sector and city: it can be called after every change. */
  async getIdealSectorConfig(): Promise<void> {
    throw new Error('Not built yet');
  }

  /** All that follows a change of sector. */
  async setIndustryRelatedData(): Promise<void> {
    throw new Error('Not built yet');
  }
}
