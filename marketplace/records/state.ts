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
  /** The highest number that a draft has had: the number of a deleted draft isn't given again. */
  lastDraftId: number;
  contacts: Contact[];
  /** How often a candidate got a status: each change has a number. */
  statusChanges: number;
  /** The newest first. */
  transactions: Transaction[];
  orders: Order[];
  /** Lists of candidates by file name. */
  exports: Map<string, { ids: number[]; readyAt: number }>;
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
  /** Answers to surveys, ratings, support tickets and requests for a call. */
  feedback: unknown[];
  comments: TipComment[];
  /** The support chat, by employer. */
  conversations: Map<string, ChatMessage[]>;
  /** Pictures by name; null while only the address was given. */
  uploads: Map<string, Uint8Array<ArrayBuffer> | null>;
  /** Interview times by the applicant's entry. */
  interviews: Map<number, string>;
  staff: StaffMember[];
  staffPayments: StaffPayment[];
  attendance: Attendance[];
  /** "MON" and so on, by employer. */
  workingDays: Map<number, string[]>;
  customers: LedgerCustomer[];
  ledger: LedgerEntry[];
}

/** All records of the marketplace as they are when it starts. */
export function createState(): State {
  const employers = seedEmployers();
  const jobPosts = seedJobPosts(employers);
  const drafts = seedDrafts();
  return {
    employers,
    jobPosts,
    drafts,
    lastDraftId: Math.max(...drafts.map(({ id }) => id)),
    contacts: [],
    statusChanges: 0,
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
