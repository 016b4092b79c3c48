/*
 * Signs employers in by password, SMS code or link, and sets their passwords. One handler sends a
 * code and a later one redeems it, with `state.messages` in between. A new phone number goes
 * through `check-user` and `verify-otp` and ends with a job post token, whereas a registered
 * employer ends with the sign-in record, which holds the access token. Refusals are described in
 * the body, often with status 200, so a client has to look there.
 */
import { randomInt, randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { respondEncodedData, readData, type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import type { Employer } from '../records/employers';
import type { State } from '../records/state';
import { profileOf } from './account';

/**
 * With the login type `otp`, `password` holds the SMS code. Some handlers read only `username`
 * from this type.
 */
interface Credentials {
  username: string;
  phone_no: string;
  login_type: 'password' | 'otp';
  password: string;
}

/** Time (ms) for which an SMS code is valid. */
const CODE_LIFETIME = 10 * 60_000;
/**
 * Used both for signing in and for a forgotten password.
 */
const BAD_CODE = 'OTP is invalid or expired';
const NO_USER = 'User not found';

/** Phone numbers that are registered in the candidates' app. */
const candidatePhones = ['9000000001', '9000000002'];

/**
 * The answer to each successful sign-in, whichever way it was done. The access token is the one
 * stored with the employer, so signing in again returns the same token instead of a new one.
 */
const signInRecord = (employer: Employer) => ({
  userId: employer.userId,
  user_id: employer.userId,
  username: employer.phone,
  employer_id: employer.companyName,
  email: employer.email,
  address: employer.address,
  location: employer.location,
  city: employer.city,
  contact_person: employer.contactPerson,
  job_post_token: '',
  wallet_config: { wallet_balance: employer.walletBalance },
  is_wallet_user: employer.kind === 'wallet',
  token: {
    access_token: employer.token,
    token_type: 'Bearer',
    expires_in: 86_400,
    refresh_token: `refresh-${employer.userId}`,
    scope: { read: '', write: '', groups: '' },
  },
  profileInfo: profileOf(employer),
});

/**
 * The phone number doubles as the username. It has to match exactly, so a number with spaces or a
 * country code isn't found unless it is stored that way.
 */
const withPhone = (state: State, phone: string | undefined) => state.employers.find((known) => known.phone === phone);

/**
 * Stores a new code for the phone number and drops the earlier one, so just the latest code works.
 */
function sendCode(state: State, phone: string): void {
  // The upper bound is exclusive, so the code lies between 1000 and 9999 and has four digits
  // without a leading zero.
  const otp = String(randomInt(1000, 10_000));
  state.messages = [...state.messages.filter((sms) => sms.phone !== phone), { phone, otp, sentAt: Date.now() }];
}

/** Checks an SMS code. A valid one is used up. */
function redeemCode(state: State, phone: string | undefined, otp: string | number | undefined): boolean {
  // The code is stored as text but may arrive as a number, hence the conversion. A code sent 9
  // minutes ago is found, and one sent 10 minutes ago is not.
  const sms = state.messages.find(
    (sent) => sent.phone === phone && sent.otp === String(otp) && sent.sentAt > Date.now() - CODE_LIFETIME,
  );
  // Removing the code makes a second attempt with it fail.
  if (sms) state.messages = state.messages.filter((sent) => sent !== sms);
  return Boolean(sms);
}

/** Creates the token with which a new employer may post a first job after verifying the phone number. */
function createJobPostToken(state: State, phone: string): string {
  // There is one token for each phone number, so verifying the number again replaces the earlier
  // token.
  const token = randomUUID();
  state.jobPostTokens.set(phone, token);
  return token;
}

/** The auth service, and the older sign-in endpoints of the main API. */
export function signInService(marketplace: Marketplace) {
  // The routes spell out their full paths, because endpoints under two different prefixes share
  // this router.
  const auth = '/api/auth/employer';
  const legacy = '/api/employerapp/v3';

  return (
    new Hono<SignedIn>()
      .post(`${auth}/check-if-phone-registered-as-candidate`, async (c) => {
        const { phone } = await c.req.json<{ phone: string }>();
        return c.json({ is_registered_in_candidate_app: candidatePhones.includes(phone) });
      })
      .post(`${auth}/check-user`, async (c) => {
        const { phone_no } = await c.req.json<{ phone_no: string }>();
        const isUser = Boolean(withPhone(marketplace.state, phone_no));
        // Only a new number gets a code here. A registered employer asks for one through
        // `verify-username`.
        if (!isUser) sendCode(marketplace.state, phone_no);
        return c.json({ is_user: isUser });
      })
      .post(`${auth}/verify-otp`, async (c) => {
        const { phone_no, otp } = await c.req.json<{ phone_no: string; otp: string }>();
        // The code has to be redeemed before the token is created, since the token stands for a
        // verified number.
        if (!redeemCode(marketplace.state, phone_no, otp)) return c.json({ is_verified: false });
        return c.json({ is_verified: true, job_post_token: createJobPostToken(marketplace.state, phone_no) });
      })
      // The phone number in a job post has to be verified, unless it is the employer's own.
      .post(`${auth}/generate-otp`, requireSignIn(marketplace), async (c) => {
        const { phone_no } = await c.req.json<{ phone_no?: string }>();
        // A request without a number counts as the employer's own number and needs no code.
        const isKnown = !phone_no || phone_no === c.get('employer').phone;
        if (isKnown) return c.json({ job_post_token: randomUUID(), show_otp: false });
        // `verify-otp` redeems this code and then hands out the job post token.
        sendCode(marketplace.state, phone_no);
        return c.json({ show_otp: true });
      })
      .post(`${auth}/verify-username`, async (c) => {
        const { username } = await readData<Credentials>(c);
        const employer = withPhone(marketplace.state, username);
        if (!employer) return c.json({ error: NO_USER });
        sendCode(marketplace.state, employer.phone);
        return respondEncodedData(c, { user_id: employer.userId, authentication_phone_no: employer.phone });
      })
      .post(`${auth}/verify-username-secret`, async (c) => {
        const { username, phone_no, login_type, password } = await readData<Credentials>(c);
        const employer = withPhone(marketplace.state, username);
        if (!employer) return respondEncodedData(c, { error: NO_USER });
        if (login_type === 'otp') {
          if (!redeemCode(marketplace.state, phone_no, password)) return respondEncodedData(c, { error: BAD_CODE });
        } else if (!password || employer.password !== password) {
          // An account without a password holds null. The check for an empty password comes first,
          // because null in the request would otherwise equal it.
          return respondEncodedData(c, { error: 'Invalid password' });
        }
        return respondEncodedData(c, signInRecord(employer));
      })
      .post(`${legacy}/auth/login/verify-username-secret`, async (c) => {
        const { hash } = await c.req.json<{ hash: string }>();
        // The hash from the link takes the place of both username and password.
        const employer = marketplace.state.employers.find((known) => known.hash === hash);
        return c.json(employer ? signInRecord(employer) : { error: 'This link is no longer valid' });
      })
      .post(`${auth}/forgot-password/initiate`, async (c) => {
        const { username } = await readData<Credentials>(c);
        const employer = withPhone(marketplace.state, username);
        if (!employer) return c.json({ error: NO_USER });
        sendCode(marketplace.state, employer.phone);
        return respondEncodedData(c, { otp_signature: `signature-${employer.userId}` });
      })
      .post(`${auth}/forgot-password/verify`, async (c) => {
        const { username, otp, new_password } = await readData<{ username: string; otp: string; new_password: string }>(
          c,
        );
        const employer = withPhone(marketplace.state, username);
        // An unknown username gets the same answer as a wrong code, and `redeemCode` doesn't run
        // for it.
        if (!employer || !redeemCode(marketplace.state, username, otp)) return c.json({ error: BAD_CODE });
        if (!new_password) return c.json({ error: 'Please enter a password' });
        // Replaces the password whether or not there was one, unlike `generate-password`. The
        // employer is signed in with the same answer.
        employer.password = new_password;
        return respondEncodedData(c, signInRecord(employer));
      })
      .post(`${legacy}/auth/password/reset-password`, async (c) => {
        const { username } = await c.req.json<{ username: string }>();
        if (!withPhone(marketplace.state, username)) return c.json({ error: NO_USER });
        return c.json({ message: 'Password sent by SMS' });
      })
      .post(`${legacy}/auth/password/generate-password`, async (c) => {
        const { username, password } = await c.req.json<{ username: string; password: string }>();
        const employer = withPhone(marketplace.state, username);
        // Refusals have status 202 in this handler, so a client can tell them from success by the
        // status too.
        if (!employer) return c.json({ error: NO_USER }, 202);
        // Sets a first password only; null means that there is none yet. An existing one is
        // changed through the forgotten password handlers.
        if (employer.password !== null) return c.json({ error: 'This account has a password already' }, 202);
        if (!password) return c.json({ error: 'Please enter a password' }, 202);
        employer.password = password;
        return c.json(signInRecord(employer));
      })
      .post(`${legacy}/wallet/init-wallet`, requireSignIn(marketplace), (c) => c.json({ wallet_balance: 0 }, 201))
  );
}
