import type { LoginData, ProfileInfo } from '@/core/session/LoginData';
import { device } from '@/platform/device';
import { get, path, post } from '../endpoint';
import type { EventEnvelope } from '@/core/events/MetabaseEventModel';

/** A record as text of the payload codec. */
export interface Encoded {
  data: string;
}

/** A refusal comes with `error` in place of the record; some services don't encode it. */
export type EncodedAnswer = Partial<Encoded> & { error?: unknown };

/** Why an account is restricted, as the employer is told. */
export interface ModalContent {
  title?: string;
  salutation?: string;
  description?: string;
  reason_text?: string;
  help_text?: string;
  note?: string;
  component?: string;
}

export const verifyUser = (body: Encoded) => post<EncodedAnswer>('API_AUTH', 'verify-username/', body);

/** The sign-in by the hash that a link carries. */
export interface HashSignIn {
  login_type: 'hash';
  hash: string;
}

export const signInUser = (body: Encoded) =>
  post<EncodedAnswer | LoginData>('API_AUTH', 'verify-username-secret/', body);

export const legacySignInUser = (body: HashSignIn) =>
  post<LoginData>('API_URL', 'api/employerapp/v3/auth/login/verify-username-secret/', body);

export interface PasswordRequest {
  android_id: null;
  google_ads_id: null;
  login_type: 'password';
  mac_address: null;
  password: null;
  phone_no: string;
  username: string;
}

export const requestForgetPassword = (body: PasswordRequest) =>
  post<{ message?: string }>('API_URL', 'api/employerapp/v3/auth/password/reset-password/', body);

export const forgotPasswordInitiate = (body: Encoded) =>
  post<EncodedAnswer>('API_URL', 'api/auth/employer/forgot-password/initiate/', body);

export const forgotPasswordVerify = (body: Encoded) =>
  post<EncodedAnswer>('API_URL', 'api/auth/employer/forgot-password/verify/', body);

export const generatePassword = (body: { username: string; password: string }) =>
  post<LoginData>('API_URL', 'api/employerapp/v3/auth/password/generate-password/', body, 'bearer');

export const verifyOtp = (body: { phone_no: string; otp: string }) =>
  post<{ is_verified?: boolean; job_post_token?: string }>('API_URL', 'api/auth/employer/verify-otp/', body);

export const checkIfUserExists = (body: { phone_no: string }) =>
  post<{ is_user?: boolean }>('API_URL', 'api/auth/employer/check-user/', body);

export const generateOTP = (body: { phone_no?: string; city?: string } = {}) =>
  post<{ job_post_token?: string }>('API_AUTH', 'generate-otp/', body, 'bearer');

export const checkIfPhoneRegisteredAsCandidate = (body: { phone: string }) =>
  post<{ is_registered_in_candidate_app?: boolean }>('API_AUTH', 'check-if-phone-registered-as-candidate/', body);

/** Follows a new employer's first job post, with the token of that post's answer. */
export const creatUserWallet = (body: string, token: string) =>
  post('API_URL', 'api/employerapp/v3/wallet/init-wallet/', body, { Authorization: `Bearer ${token}` });

export const getUserInfoV2 = () => get<string>('PAYMENT_API_URL', 'employer-configuration/', 'bearer');

export const getUserInfoExtra = () => get<string>('PAYMENT_API_URL', 'employer-configuration/extra/', 'bearer');

export const getAccountStatus = () => get<{ modal_content?: ModalContent }>('ACCOUNT_MS', 'status/', 'bearer');

export const getProfileInfo = () => get<ProfileInfo>('ACCOUNT_MS', 'profile/navbar/', 'bearer');

export interface DocumentBannerDetails {
  should_show_document_upload_cta?: boolean;
  redirect_url?: string;
}

export const getDocumentUploadBannerDetails = () =>
  get<DocumentBannerDetails>('API_JP', 'document-banner-details/', 'bearer');

export const sendNotificationToken = (body: string) =>
  post('API_URL_NEW', 'notification/v1/save-notification-registration/', body, 'bearer');

export const checkForUpdate = <T>() =>
  get<T>('API_URL_NEW', path`app/v1/jobposts/update/dialog/${device.buildNumber}/`, 'bearer');

export const sendDataToMetabase = (envelope: EventEnvelope) => post('METABASE_LAMBDA_URL', 'log_event/', envelope);
