import { callAPIs } from '@/api/callAPIs';
import { patiently, quietly } from '@/api/endpoint';
import { type CompanyProfileData, getCompanyProfileData, saveBasicCompanyDetails } from '@/api/endpoints/company';
import { orFound, type Sight } from '@/api/sendOnce';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { LoginModel } from '@/core/session/LoginModel';
import { getStore } from '@/core/stores/useStore';
import { ProfileStore } from '@/stores/drawer/ProfileStore';

/**
 * Waits for the answer to a change of the profile. If the answer is lost, the profile is loaded to see whether it has
 * the change. `missing` is the result if it doesn't: "absent", or "unclear" for a change that may still arrive and must
 * not be made twice. After a success, the side menu reloads the profile.
 */
export async function orFoundInProfile<T>(
  change: Promise<ApiResult<T>>,
  isMade: (profile: CompanyProfileData) => boolean,
  missing: Sight<never> = 'absent',
): Promise<ApiResult<T | undefined>> {
  const result = await orFound<T | undefined>(change, async () => {
    const profile = await callAPIs(getCompanyProfileData(patiently.get));
    if (profile.status === STATUS.ERROR) return 'unclear';
    return isMade(profile.data) ? { found: undefined } : missing;
  });
  if (result.status === STATUS.SUCCESS) getStore(ProfileStore).isOutdated = true;
  return result;
}

const asText = (value: unknown) => String(value ?? '').trim();

export type ProfileFields = Partial<CompanyProfileData>;

/**
 * Returns the fields of `typed` that differ from `saved`, and removes them from `saved`: until their save has succeeded,
 * it isn't known what the service has.
 */
export function takeEdited(typed: ProfileFields, saved: ProfileFields): ProfileFields {
  const names = (Object.keys(typed) as (keyof ProfileFields)[]).filter((name) => typed[name] !== saved[name]);
  for (const name of names) delete saved[name];
  return Object.fromEntries(names.map((name) => [name, typed[name]]));
}

/**
 * Saves the given fields of the profile. `known` has their values as last loaded or saved on this device. A field with
 * the same value in both wasn't edited here. It is sent with the service's present value, which may be a colleague's.
 */
export async function saveProfileFields(given: ProfileFields, known?: ProfileFields) {
  const fields = { ...given };
  const names = Object.keys(given) as (keyof ProfileFields)[];
  if (known) {
    const current = await callAPIs(getCompanyProfileData(quietly.get));
    if (current.kind === 'signedOut') return current;
    if (current.status === STATUS.SUCCESS) {
      const untouched = names.filter((name) => name in current.data && given[name] === known[name]);
      for (const name of untouched) Object.assign(fields, { [name]: current.data[name] });
    }
  }
  return orFoundInProfile(callAPIs(saveBasicCompanyDetails(LoginModel.data.userId, fields)), (profile) =>
    names.every((name) => asText(profile[name]) === asText(fields[name])),
  );
}
