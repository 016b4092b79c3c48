import type { Contact } from './candidates';
import { type Draft, seedDrafts } from './drafts';
import { type Employer, seedEmployers } from './employers';
import { type JobPost, seedJobPosts } from './jobPosts';
import { type LedgerCustomer, type LedgerEntry, seedCustomers, seedLedger } from './ledger';
import type { Order } from './orders';
import {
  type Attendance,
  seedAttendance,
  seedStaff,
  seedStaffPayments,
  type StaffMember,
  type StaffPayment,
} from './staff';
import type { ChatMessage } from './supportDesk';
import type { TipComment } from './tipComments';
import { seedTransactions, type Transaction } from './transactions';

interface Sms {
  phone: string;
  otp: string;
  sentAt: number;
}

export interface State {
  employers: Employer[];
  jobPosts: JobPost[];
  drafts: Draft[];
  /** Id of the newest draft. It stays after the draft is deleted, so that ids are never reused. */
  lastDraftId: number;
  /** Id of the newest photo in a company profile. Like those of drafts, ids are never reused. */
  lastPhotoId: number;
  contacts: Contact[];
  /** Id of the latest change of a candidate's status. */
  lastStatusChangeId: number;
  /** Entries of all wallet histories, newest first. */
  transactions: Transaction[];
  orders: Order[];
  /** Exported lists of candidates, by file name. They can be downloaded from `readyAt` on (ms since 1970). */
  exports: Map<string, { ids: number[]; readyAt: number }>;
  /** Duration (ms) of the review of a job post. */
  reviewTime: number;
  /** SMS codes, oldest first. A new code replaces the previous one for the same phone number. */
  messages: Sms[];
  /** Analytics events received from the app, oldest first. */
  events: unknown[];
  pushTokens: Map<number, unknown>;
  /** Traits that the app has reported to the feature-flag service, by identity. */
  traits: Map<string, Record<string, unknown>>;
  /** Tokens by phone number. They let an employer without an account post a first job after verifying the number. */
  jobPostTokens: Map<string, string>;
  formLeads: unknown[];
  /** Answers to surveys, ratings, support tickets and requests for a call. */
  feedback: unknown[];
  comments: TipComment[];
  /** Messages of the support chat, by user. */
  conversations: Map<string, ChatMessage[]>;
  /** Uploaded pictures by name. Null if the upload URL was requested, but no picture has arrived. */
  uploads: Map<string, Uint8Array<ArrayBuffer> | null>;
  /** Interview times, by the `ecs_id` of the applicant. */
  interviews: Map<number, string>;
  staff: StaffMember[];
  staffPayments: StaffPayment[];
  attendance: Attendance[];
  /** Working days, such as "MON", by employer. */
  workingDays: Map<number, string[]>;
  customers: LedgerCustomer[];
  ledger: LedgerEntry[];
}

export function createState(): State {
  const employers = seedEmployers();
  const jobPosts = seedJobPosts(employers);
  const drafts = seedDrafts();
  return {
    employers,
    jobPosts,
    drafts,
    lastDraftId: Math.max(...drafts.map(({ id }) => id)),
    lastPhotoId: 0,
    contacts: [],
    lastStatusChangeId: 0,
    transactions: seedTransactions(jobPosts),
    orders: [],
    exports: new Map(),
    reviewTime: 12_000,
    messages: [],
    events: [],
    pushTokens: new Map(),
    traits: new Map(),
    jobPostTokens: new Map(),
    formLeads: [],
    feedback: [],
    comments: [],
    conversations: new Map(),
    uploads: new Map(),
    interviews: new Map(),
    staff: seedStaff(),
    staffPayments: seedStaffPayments(),
    attendance: seedAttendance(),
    workingDays: new Map(),
    customers: seedCustomers(),
    ledger: seedLedger(),
  };
}
