import { type Employer, seedEmployers } from './employers';

export interface Sms {
  phone: string;
  otp: string;
  sentAt: number;
}

export interface State {
  employers: Employer[];
  /** The codes that were "sent", oldest first. A new one for the same number ends the former. */
  messages: Sms[];
  /** What the event collector received. */
  events: unknown[];
  pushTokens: Map<number, unknown>;
  /** What the app told the flag service of each identity. */
  traits: Map<string, Record<string, unknown>>;
  /** Each entitles one phone number without an account to post its first job. */
  jobPostTokens: Map<string, string>;
}

/** All records of the marketplace as they are when it starts. */
export const createState = (): State => ({
  employers: seedEmployers(),
  messages: [],
  events: [],
  pushTokens: new Map(),
  traits: new Map(),
  jobPostTokens: new Map(),
});
