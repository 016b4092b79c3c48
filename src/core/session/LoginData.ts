/*
 * Describes the sign-in record and the profile inside it, derives the types from those
 * descriptions, and builds the record that means nobody is signed in. `LoginModel` starts with
 * that record and returns to it at a logout. Fields in the second group of a `record` may be
 * missing, hence `record.token?.access_token` there.
 */
import { type Described, flag, number, record, text } from '../describe';

/** The employer's profile in the side menu, as the account service sends it. */
export const profileInfo = record(
  {},
  {
    company_name: text,
    employer_name: text,
    phone_no: text,
    email_id: text,
    profile_pic_path: text,
    progress: number,
    is_ats_enabled: flag,
  },
);
export type ProfileInfo = Described<typeof profileInfo>;

/**
 * Code that asks who is signed in reads `userId`, not the optional `user_id`.
 */
export const loginData = record(
  /** 0 while nobody is signed in. */
  { userId: number },
  {
    job_post_token: text,
    token: record(
      {},
      {
        access_token: text,
        token_type: text,
        expires_in: number,
        refresh_token: text,
        scope: record({}, { read: text, write: text, groups: text }),
      },
    ),
    username: text,
    employer_id: text,
    email: text,
    address: text,
    location: text,
    contact_person: text,
    city: text,
    user_id: number,
    is_wallet_user: flag,
    profileInfo: profileInfo,
  },
);
/** The sign-in record: the server's answer to a sign-in. */
export type LoginData = Described<typeof loginData>;

/**
 * Builds new objects on each call, since `setJobPostToken` writes into the record that is held.
 */
export const signedOutRecord = (): LoginData => ({
  job_post_token: '',
  token: {
    access_token: '',
    token_type: '',
    expires_in: 0,
    refresh_token: '',
    scope: { read: '', write: '', groups: '' },
  },
  userId: 0,
  username: '',
  employer_id: '',
  email: '',
  address: '',
  location: '',
  contact_person: '',
  city: '',
  user_id: 0,
  is_wallet_user: false,
  profileInfo: { progress: 0, is_ats_enabled: false },
});
