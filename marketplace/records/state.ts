import { type Draft, seedDrafts } from './drafts';
import { type Employer, seedEmployers } from './employers';
import { type JobPost, seedJobPosts } from './jobPosts';

export interface Sms {
  phone: string;
  otp: string;
  sentAt: number;
}

export interface State {
  employers: Employer[];
  jobPosts: JobPost[];
  drafts: Draft[];
  /** Milliseconds from an activation to its outcome. */
  reviewTime: number;
  /** The codes that were "sent", oldest first. A new one for the same number ends the former. */
  messages: Sms[];
  /** What the event collector received. */
  events: unknown[];
  pushTokens: Map<number, unknown>;
  /** What the app told the flag service of each identity. */
  traits: Map<string, Record<string, unknown>>;
  /** By phone number: what entitles a verified number without an account to post its first job. */
  jobPostTokens: Map<string, string>;
  formLeads: unknown[];
}

/** All records of the marketplace as they are when it starts. */
export function createState(): State {
  const employers = seedEmployers();
  return {
    employers,
    jobPosts: seedJobPosts(employers),
    drafts: seedDrafts(),
    reviewTime: 12_000,
    messages: [],
    events: [],
    pushTokens: new Map(),
    traits: new Map(),
    jobPostTokens: new Map(),
    formLeads: [],
  };
}
