import {
  anything,
  type Described,
  type Description,
  encoded,
  flag,
  json,
  orNone,
  readAs,
  record,
  statusOnly,
  text,
} from '@/core/describe';
import { loginData, profileInfo } from '@/core/session/LoginData';
import { type ModalContent, modalContent } from '@/core/session/ModalContent';
import { employerConfiguration, userConfig } from '@/core/session/UserConfig';
import { device } from '@/platform/device';
import { get, path, patiently, post, quietly, read } from '../endpoint';

/** A body whose data is a record encoded by `PayloadCodec`. */
export interface Encoded {
  data: string;
}

/** Reads a record, or its JSON text, which some services encode in the body's field `data` and others send plainly. */
const inData = <T>(content: Description<T>): Description<T> => {
  const read: Description<T> = (value) =>
    typeof value === 'string' ? readAs(content, json(anything)(value)) : content(value);
  return (body) => {
    const { data } = (body ?? {}) as Partial<Encoded>;
    return data ? encoded(read)(data) : read(body);
  };
};

/** Sends the employer a code for the sign-in. The answer may name the phone number that the code belongs to. */
export const verifyUser = (body: Encoded) =>
  read(inData(record({}, { authentication_phone_no: text })), patiently.post('API_AUTH', 'verify-username/', body));

/** A sign-in with the hash from a link. */
export interface HashSignIn {
  login_type: 'hash';
  hash: string;
}

export const signInUser = (body: Encoded) =>
  read(inData(loginData), patiently.post('API_AUTH', 'verify-username-secret/', body));

export const legacySignInUser = (body: HashSignIn) =>
  read(loginData, patiently.post('API_URL', 'api/employerapp/v3/auth/login/verify-username-secret/', body));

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
  read(
    record({}, { message: text }),
    patiently.post('API_URL', 'api/employerapp/v3/auth/password/reset-password/', body),
  );

export const forgotPasswordInitiate = (body: Encoded) =>
  read(
    inData(record({}, { otp_signature: text })),
    patiently.post('API_URL', 'api/auth/employer/forgot-password/initiate/', body),
  );

export const forgotPasswordVerify = (body: Encoded) =>
  read(inData(loginData), patiently.post('API_URL', 'api/auth/employer/forgot-password/verify/', body));

export const generatePassword = (body: { username: string; password: string }) =>
  read(loginData, patiently.post('API_URL', 'api/employerapp/v3/auth/password/generate-password/', body, 'bearer'));

export const verifyOtp = (body: { phone_no: string; otp: string }) =>
  read(
    record({}, { is_verified: flag, job_post_token: text }),
    patiently.post('API_URL', 'api/auth/employer/verify-otp/', body),
  );

/** If the phone number has no account, the service also sends it a code. */
export const checkIfUserExists = (body: { phone_no: string }) =>
  read(record({ is_user: flag }), patiently.post('API_URL', 'api/auth/employer/check-user/', body));

export const generateOTP = (body: { phone_no?: string; city?: string } = {}) =>
  read(
    record({}, { show_otp: flag, job_post_token: text }),
    patiently.post('API_AUTH', 'generate-otp/', body, 'bearer'),
  );

export const checkIfPhoneRegisteredAsCandidate = (body: { phone: string }) =>
  read(
    record({}, { is_registered_in_candidate_app: flag }),
    post('API_AUTH', 'check-if-phone-registered-as-candidate/', body),
  );

/** Creates a new employer's wallet after the first job post. `token` is the access token from that post's answer. */
export const creatUserWallet = (body: string, token: string) =>
  read(
    statusOnly,
    patiently.post('API_URL', 'api/employerapp/v3/wallet/init-wallet/', body, { Authorization: `Bearer ${token}` }),
  );

export const getUserInfoV2 = (ask = get) =>
  read(encoded(userConfig), ask('PAYMENT_API_URL', 'employer-configuration/', 'bearer'));

/** The second part of the configuration. Its fields replace those in the `employer_configuration` of the first part. */
export const getUserInfoExtra = (ask = get) =>
  read(orNone(encoded(employerConfiguration)), ask('PAYMENT_API_URL', 'employer-configuration/extra/', 'bearer'));

const accountStatus = record({}, { modal_content: modalContent });

export const getAccountStatus = () => read(accountStatus, quietly.get('ACCOUNT_MS', 'status/', 'bearer'));

/** The text about a restricted account, which the body of a refused status request can contain, too. */
export const restrictionIn = (body: unknown): ModalContent | undefined => accountStatus(body)?.modal_content;

export const getProfileInfo = (ask = get) => read(profileInfo, ask('ACCOUNT_MS', 'profile/navbar/', 'bearer'));

const documentBannerDetails = record({}, { should_show_document_upload_cta: flag, redirect_url: text });
export type DocumentBannerDetails = Described<typeof documentBannerDetails>;

export const getDocumentUploadBannerDetails = (ask = get) =>
  read(documentBannerDetails, ask('API_JP', 'document-banner-details/', 'bearer'));

export const sendNotificationToken = (body: string) =>
  read(statusOnly, post('API_URL_NEW', 'notification/v1/save-notification-registration/', body, 'bearer'));

const updateDialog = record(
  {},
  {
    title: text,
    msg: text,
    image_url: text,
    positive_button: record({}, { title: text, action_type: record({}, { url: text }) }),
    negative_button: record({}, { title: text, shouldShow: flag }),
  },
);
/** The dialog that asks to install a new version of the app; an empty record when there is none. */
export type UpdateDialogData = Described<typeof updateDialog>;

export const checkForUpdate = () =>
  read(updateDialog, quietly.get('API_URL_NEW', path`app/v1/jobposts/update/dialog/${device.buildNumber}/`, 'bearer'));
