import { callAPIs } from '@/api/callAPIs';
import { patiently } from '@/api/endpoint';
import { type CompanyProfileData, getCompanyProfileData, saveBasicCompanyDetails } from '@/api/endpoints/company';
import { orFound, type Sight } from '@/api/sendOnce';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { LoginModel } from '@/core/session/LoginModel';
import { getStore } from '@/core/stores/useStore';
import { ProfileStore } from '@/stores/drawer/ProfileStore';

/**
 * Waits for the answer to a change of the profile. If the answer gets lost, the profile itself is read to see whether
 * the change was made. A profile without it means `missing`: "unclear" is for a change that may still arrive, and would
 * then be there twice if the employer repeated it. After a success the drawer reads the profile again.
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

export const saveProfileFields = (fields: Partial<CompanyProfileData>) =>
  orFoundInProfile(callAPIs(saveBasicCompanyDetails(LoginModel.data.userId, fields)), (profile) =>
    (Object.keys(fields) as (keyof CompanyProfileData)[]).every(
      (field) => asText(profile[field]) === asText(fields[field]),
    ),
  );
