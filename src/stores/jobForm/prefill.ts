/*
 * Copies the employer's known details into the form's record once they have loaded, then starts
 * the loads that depend on the city without waiting for them. If no details are known, the form
 * stays as it is.
 */
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { makeFirstLetterCaps } from '@/core/utility/labels';
import type { CityOptions } from './CityOptions';
import type { JobPostRecord } from './JobPostRecord';

/** Fills in the employer's city and contact details. Doesn't overwrite what was typed while they were loading. */
export async function prefill(job: JobPostRecord, cityOptions: CityOptions): Promise<void> {
  const record = job.formInputJson;
  const config = await whileSignedIn(UserConfigurationModel.restore());
  const known = config?.form_data;
  if (!known) return;

  for (const field of ['company_name', 'phone_no', 'contact_person', 'email', 'address'] as const) {
    record[field] ||= known[field] ?? '';
  }
  // City and location are filled in as a pair, so a city that is already there keeps its own
  // location.
  if (record.city) return;
  record.city = known.city ?? '';
  record.location = known.location ?? '';
  job.displayCity = makeFirstLetterCaps(record.city);
  void cityOptions.getSubCities();
  if (record.city) void cityOptions.checkCallTimings();
}
