/*
 * Sends the requests for applicant tracking, staff records with payments and attendance, and a
 * customer ledger. Each exported function builds a path or a body, starts the request and hands it
 * to `read` with a description of the answer. The exported answer types are derived from the same
 * descriptions, so a change to a description also changes what callers may use. Lists that are
 * read page by page take `ask`, which lets a caller replace plain `get` with another function of
 * the same shape. No state is kept between calls: ids from an earlier answer have to be passed
 * back in.
 */
import {
  anything,
  type Described,
  type Description,
  id,
  listOf,
  mapOf,
  number,
  orNone,
  record,
  statusOnly,
  text,
  withSent,
} from '@/core/describe';
import { formatDate, localMidnight, readDate } from '@/core/utility/dates';
import { fullPages, isFullPage } from './fullPages';
import { get, type Id, path, patiently, post, read } from '../endpoint';

// Applicant tracking

/** A time in UTC, even if its text has no time zone. */
const utcTime: Description<Date> = (value) =>
  typeof value === 'string' ? readDate(/(Z|[+-]\d{2}:?\d{2})$/i.test(value) ? value : `${value}Z`) : undefined;

/**
 * Only `id` and `ecs_id` are required. The fields of the second group may be absent, so code that
 * uses an applicant must allow for a missing job, candidate or interview time.
 */
const applicant = record(
  { id, ecs_id: id },
  { ecsh_id: id, employer: id, candidate: id, job_id: id, current_status: text, interview_timing: utcTime },
);
export type Applicant = Described<typeof applicant>;

const applicants = record({}, { results: listOf(applicant) });
/**
 * `isFull` is worked out from the list as it was sent, not from the entries that were read, so a
 * difference between the two can't affect it. An answer that can't be read is passed on as it is,
 * without `isFull`.
 */
const applicantPage = (value: unknown) => {
  const page = withSent(applicants)(value);
  return page && { ...page.read, isFull: isFullPage(page.sent.results) };
};
export type ApplicantPage = Described<typeof applicantPage>;

/** In `query`, `jobs` has ids and `status` has codes, both joined by ",". Empty means all. */
export const getATSList = (query: string, ask = get) =>
  read(applicantPage, ask('API_ATS_URL', 'api/emp-ats/ecs/?' + query, 'bearer'));

export const getATSSummary = () => read(mapOf(number), get('API_ATS_URL', 'api/emp-ats/dashboard/', 'bearer'));

export const getJobList = () =>
  read(
    record({}, { results: listOf(record({ id }, { job_title: text })) }),
    get('API_ATS_URL', 'api/emp-ats/job/', 'bearer'),
  );

export const updateATSStatus = (body: { current_status?: string; ecs_id?: Id } = {}) =>
  read(statusOnly, patiently.post('API_ATS_URL', 'api/emp-ats/ecs/update_ecs/', body, 'bearer'));

/**
 * The requests expect the job under `job`, while the list delivers it as `job_id`. Apart from
 * `ecs_id`, each of these values may be undefined.
 */
const identityOf = ({ ecs_id, ecsh_id, employer, candidate, job_id }: Applicant) => ({
  ecs_id,
  ecsh_id,
  employer,
  candidate,
  job: job_id,
});

/** `response` has the codes of the reasons, joined by ",". */
export const postATSRejectFeedback = (applicant: Applicant, response: string | undefined) =>
  read(
    statusOnly,
    patiently.post('API_ATS_URL', 'api/emp-ats/ecsf/', { response, ...identityOf(applicant) }, 'bearer'),
  );

/**
 * `toISOString` converts to UTC and ends in "Z", the form that `utcTime` takes without change:
 * 15:00 at +05:30 is sent as 09:30Z. An invalid `Date` throws here, before any request is made.
 */
export const postATSInterviewTiming = (applicant: Applicant, time: Date) =>
  read(
    statusOnly,
    patiently.post(
      'API_ATS_URL',
      'api/emp-ats/eci/',
      { interview_timing: time.toISOString(), ...identityOf(applicant) },
      'bearer',
    ),
  );

const day = (daysFromToday: number) => formatDate(localMidnight(daysFromToday), 'YYYY-MM-DD');

/** The interviews of today and tomorrow. */
export const getInterviewData = () =>
  read(
    applicants,
    get(
      'API_ATS_URL',
      path`api/emp-ats/ecs/?limit=999&offset=0&jobs=&status=6&interview_date_range=${day(0)},${day(1)}`,
      'bearer',
    ),
  );

/** Makes the service update its tracking data. Repeat the request until `success` is 1. */
export const bulkUpdateAts = () =>
  read(
    orNone(record({}, { success: number })),
    post('API_URL', 'api/employer/v3/jobposts/bulk-update-ats-data/', {}, 'bearer'),
  );

/** Describes a page of a list, as the staff service and the ledger send it. */
function pageOf<T, Totals extends Record<string, Description<unknown>>>(row: Description<T>, totals: Totals) {
  // The rows are two levels deep: `{ results: { result: [...], next, ...totals } }`. The totals
  // lie beside `next`, so a total must not have that name or it would replace it.
  const answer = record({
    results: fullPages('result', record({ result: listOf(row) }, { next: text, ...totals })),
  });
  // Removes the outer level, so callers get `result`, `next` and the totals directly, or undefined
  // if the answer can't be read.
  return (value: unknown) => answer(value)?.results;
}

// Staff

const staffMember = record({ id }, { name: text, phone_no: text, email: text });
export type StaffMember = Described<typeof staffMember>;

const staffPage = pageOf(staffMember, {});
export type StaffPage = Described<typeof staffPage>;

/**
 * One answer can report both successes and failures, so a readable answer doesn't mean that
 * everybody was added. `failures` tells who was not.
 */
const newStaff = record(
  {},
  { success_count: number, failure_count: number, failures: listOf(record({}, { name: text, phone_no: text })) },
);

export const createStaff = (staff: { name: string; phone_no: string; email?: string }[]) =>
  read(newStaff, patiently.post('API_STAFF_MANAGEMENT', 'onboarding/staff/', staff, 'bearer'));

/**
 * `query` is inserted unchanged, so it must be encoded already and have no "&" at either end. With
 * staff id 7, query "limit=20" and search term "ram" the result is
 * `staff_id=7&limit=20&search_term=ram`. The "&" after the id is left out if `query` is empty, as
 * the search term brings its own.
 */
export const getAllStaffDetail = (staffId: Id = '', searchTerm = '', query = '', ask = get) =>
  read(
    staffPage,
    ask(
      'API_STAFF_MANAGEMENT',
      'onboarding/staff/?' +
        (staffId ? path`staff_id=${staffId}` + (query && '&') : '') +
        query +
        (searchTerm ? path`&search_term=${searchTerm}` : ''),
      'bearer',
    ),
  );

export interface NewStaffPayment {
  staff_ids: Id[];
  /** "2026-12-22" */
  date: string;
  amount: string;
  description: string;
}

export const createPayment = (payments: NewStaffPayment[]) =>
  read(statusOnly, patiently.post('API_STAFF_MANAGEMENT', 'payment/transaction/', payments, 'bearer'));

const staffPayment = record({ date: text }, { amount: text, description: text });
export type StaffPayment = Described<typeof staffPayment>;

/**
 * This total is text, unlike the ledger's totals, which are numbers.
 */
const staffPayments = pageOf(staffPayment, { sum_current_month: text });
export type StaffPaymentPage = Described<typeof staffPayments>;

/**
 * Without `staff` the parameter is left out and the list isn't limited to one person.
 */
export const getStaffPaymentTranscation = (staff: Id | null | undefined, query: string, ask = get) =>
  read(
    staffPayments,
    ask('API_STAFF_MANAGEMENT', 'payment/transaction/?' + (staff ? path`staff=${staff}&` : '') + query, 'bearer'),
  );

const schedule = record({}, { recurrences: listOf(text) });

export const geAttendanceSchedule = () => read(schedule, get('API_STAFF_MANAGEMENT', 'attendance/schedule/', 'bearer'));

export const createAttendanceSchedule = (recurrences: string[]) =>
  read(statusOnly, patiently.post('API_STAFF_MANAGEMENT', 'attendance/schedule/', { recurrences }, 'bearer'));

export const updateAttendanceSchedule = (recurrences: string[]) =>
  read(statusOnly, patiently.put('API_STAFF_MANAGEMENT', 'attendance/schedule/', { recurrences }, 'bearer'));

/** `id` and `status` are absent until the person's attendance on that day has been marked. */
const attendanceEntry = record({ staff: id }, { id, staff_name: text, status: number, date: text });
export type AttendanceEntry = Described<typeof attendanceEntry>;

/**
 * The rows are directly under `result`, without the outer `results` that `pageOf` expects, and no
 * `next` is read. The requests therefore set a high limit instead of paging.
 */
const attendance = record({}, { result: listOf(attendanceEntry) });

/** The attendance of all staff on one day. */
export const geAttendance = (date: string, ask = get) =>
  read(attendance, ask('API_STAFF_MANAGEMENT', path`attendance/?date=${date}&limit=10000&offset=0`, 'bearer'));

/** One person's attendance from the first to the last day, both included. */
export const getStaffAttendance = (staff: Id, from: string, to: string) =>
  read(
    attendance,
    get('API_STAFF_MANAGEMENT', path`attendance/?staff=${staff}&date_range=${from},${to}&limit=999&offset=0`, 'bearer'),
  );

/**
 * An `AttendanceEntry` for an unmarked day has no `id` or `status`. To make a mark from it, turn
 * the absent `id` into null and supply a `status`.
 */
export interface AttendanceMark {
  /** Null if the person has no record for that day yet. */
  id: Id | null;
  staff: Id;
  staff_name?: string;
  status: number;
  date?: string;
}

/**
 * Marks can fail one by one, so check `failure_count` even if the request succeeds.
 */
export const markAttendance = (date: string, marks: AttendanceMark[]) =>
  read(
    record({}, { failure_count: number }),
    patiently.put('API_STAFF_MANAGEMENT', path`attendance/?date=${date}`, marks, 'bearer'),
  );

// The ledger

export const getKhataTransactions = (query: string) =>
  read(anything, get('API_KHATA', 'khata/transaction?' + query, 'bearer'));

const newCustomers = record(
  {},
  {
    success_data: listOf(record({ id }, { name: text })),
    failures: listOf(record({}, { name: text, error: record({}, { existing_customer_id: id, error: text }) })),
  },
);
export type NewCustomers = Described<typeof newCustomers>;

/**
 * Requests that change the ledger use 'ledgerBearer', while those that read it use 'bearer'.
 */
export const createKhataCustomer = (customers: { name: string; phone_no: string }[]) =>
  read(newCustomers, patiently.post('API_KHATA', 'customer/', customers, 'ledgerBearer'));

/** The content of a ledger entry. */
export interface KhataEntry {
  date: string;
  amount: string | number | null;
  description: string | null;
  transaction_type: number | null;
}

/**
 * An entry can name several customers here, whereas `editTransaction` takes a single
 * `customer_id`.
 */
export const saveTransaction = (entries: (KhataEntry & { customer_ids: Id[] })[]) =>
  read(statusOnly, patiently.post('API_KHATA', 'khata/transaction/', entries, 'ledgerBearer'));

const khataCustomer = record({ id }, { name: text, phone_no: text });
export type KhataCustomer = Described<typeof khataCustomer>;

/**
 * Shared by the customer list and the list of one customer's transactions, so a change here
 * affects both pages.
 */
const balance = { total_amount_employer_got: number, total_amount_employer_gave: number };

const khataCustomers = pageOf(khataCustomer, { count: number, ...balance });
export type KhataCustomerPage = Described<typeof khataCustomers>;

/**
 * `filter` is a further piece of query, already encoded and without a leading "&". Null and an
 * empty text add nothing.
 */
export const getAllTransaction = (query: string, filter?: string | null, ask = get) =>
  read(khataCustomers, ask('API_KHATA', 'customer/?' + query + (filter ? `&${filter}` : ''), 'bearer'));

const khataTransaction = record({ id }, { date: text, amount: text, description: text, transaction_type: number });
export type KhataTransaction = Described<typeof khataTransaction>;

const khataTransactions = pageOf(khataTransaction, balance);
export type KhataTransactionPage = Described<typeof khataTransactions>;

export const getCustomerTransaction = (customer: Id, query: string, ask = get) =>
  read(khataTransactions, ask('API_KHATA', path`khata/transaction/?customer=${customer}&` + query, 'bearer'));

/** `status` 0 deletes the entry. */
export const editTransaction = (entry: Id, changes: { customer_id: Id } & (KhataEntry | { status: 0 })) =>
  read(statusOnly, patiently.put('API_KHATA', path`khata/transaction/${entry}/`, changes, 'ledgerBearer'));
