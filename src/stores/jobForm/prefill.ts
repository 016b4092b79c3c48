import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import type { UserConfig } from '@/core/session/UserConfig';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { makeFirstLetterCaps } from '@/core/utility/labels';
import { secureStorage } from '@/platform/secureStorage';
import type { CityOptions } from './CityOptions';
import type { JobPostRecord } from './JobPostRecord';

async function storedConfig(): Promise<UserConfig | null> {
  try {
    const config = JSON.parse(await secureStorage.get(storageKeys.USER_DATA)) as UserConfig | null;
    return config?.user_id === LoginModel.data.userId ? config : null;
  } catch {
    return null;
  }
}

/** Fills in what is known of the employer, but nothing over what has been written meanwhile. */
export async function prefill(job: JobPostRecord, cityOptions: CityOptions): Promise<void> {
  const record = job.formInputJson;
  const config = await storedConfig();
  if (!config || record !== job.formInputJson) return;
  UserConfigurationModel.response = config;
  const known = config.form_data;
  if (!known) return;

  for (const field of ['company_name', 'phone_no', 'contact_person', 'email', 'address'] as const) {
    record[field] ||= known[field] ?? '';
  }
  if (record.city) return;
  record.city = known.city ?? '';
  record.location = known.location ?? '';
  job.displayCity = makeFirstLetterCaps(record.city);
  void cityOptions.getSubCities();
  if (record.city) void cityOptions.checkCallTimings();
}
