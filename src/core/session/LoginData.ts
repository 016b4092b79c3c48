/** The header card of the drawer, as the account service answers it. */
export interface ProfileInfo {
  company_name?: string | null;
  employer_name?: string | null;
  phone_no?: string | null;
  email_id?: string | null;
  profile_pic_path?: string | null;
  progress?: number;
  is_ats_enabled?: boolean;
}

/** The server's answer to a sign-in, kept whole. */
export interface LoginData {
  job_post_token?: string;
  token?: {
    access_token?: string;
    token_type?: string;
    expires_in?: number;
    refresh_token?: string;
    scope?: { read: string; write: string; groups: string };
  };
  /** Non-zero while somebody is signed in. */
  userId: number;
  username?: string;
  employer_id?: string;
  email?: string;
  address?: string;
  location?: string;
  contact_person?: string;
  city?: string;
  user_id?: number;
  wallet_config?: { wallet_balance: number };
  is_wallet_user?: boolean;
  profileInfo?: ProfileInfo;
}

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
  wallet_config: { wallet_balance: 0 },
  is_wallet_user: false,
  profileInfo: {
    company_name: null,
    employer_name: null,
    phone_no: null,
    email_id: null,
    profile_pic_path: null,
    progress: 0,
    is_ats_enabled: false,
  },
});
