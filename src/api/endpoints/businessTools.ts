import { formatDate, localMidnight } from '@/core/utility/dates';
import { get, type Id, path, post, put } from '../endpoint';

// Applicant tracking

export const getATSList = <T>(query: string) => get<T>('API_ATS_URL', 'api/emp-ats/ecs/?' + query, 'bearer');

export const getATSSummary = <T>() => get<T>('API_ATS_URL', 'api/emp-ats/dashboard/', 'bearer');

export const getJobList = <T>() => get<T>('API_ATS_URL', 'api/emp-ats/job/', 'bearer');

export const updateATSStatus = <T>(body: object = {}) =>
  post<T>('API_ATS_URL', 'api/emp-ats/ecs/update_ecs/', body, 'bearer');

export const postATSRejectFeedback = <T>(body: object = {}) =>
  post<T>('API_ATS_URL', 'api/emp-ats/ecsf/', body, 'bearer');

export const postATSInterviewTiming = <T>(body: object = {}) =>
  post<T>('API_ATS_URL', 'api/emp-ats/eci/', body, 'bearer');

const day = (fromToday: number) => formatDate(localMidnight(fromToday), 'YYYY-MM-DD');

/** The interviews of today and tomorrow. */
export const getInterviewData = <T>() =>
  get<T>(
    'API_ATS_URL',
    path`api/emp-ats/ecs/?limit=999&offset=0&jobs=&status=6&interview_date_range=${day(0)},${day(1)}`,
    'bearer',
  );

export const bulkUpdateAts = <T>() =>
  post<T>('API_URL', 'api/employer/v3/jobposts/bulk-update-ats-data/', {}, 'bearer');

// Staff

export const createStaff = <T>(staff: object[]) =>
  post<T>('API_STAFF_MANAGEMENT', 'onboarding/staff/', staff, 'bearer');

export const getAllStaffDetail = <T>(staffId: Id = '', searchTerm = '', query = '') =>
  get<T>(
    'API_STAFF_MANAGEMENT',
    'onboarding/staff/?' +
      (staffId ? path`staff_id=${staffId}` + (query && '&') : '') +
      query +
      (searchTerm ? path`&search_term=${searchTerm}` : ''),
    'bearer',
  );

export const createPayment = <T>(payment: object) =>
  post<T>('API_STAFF_MANAGEMENT', 'payment/transaction/', payment, 'bearer');

export const getStaffPaymentTranscation = <T>(staff: Id | null | undefined, query: string) =>
  get<T>('API_STAFF_MANAGEMENT', 'payment/transaction/?' + (staff ? path`staff=${staff}&` : '') + query, 'bearer');

export const geAttendanceSchedule = <T>() => get<T>('API_STAFF_MANAGEMENT', 'attendance/schedule/', 'bearer');

export const createAttendanceSchedule = <T>(body: { recurrences: unknown }) =>
  post<T>('API_STAFF_MANAGEMENT', 'attendance/schedule/', body, 'bearer');

export const updateAttendanceSchedule = <T>(body: { recurrences: unknown }) =>
  put<T>('API_STAFF_MANAGEMENT', 'attendance/schedule/', body, 'bearer');

export const geAttendance = <T>(query: string) => get<T>('API_STAFF_MANAGEMENT', 'attendance/?' + query, 'bearer');

export const markAttendance = <T>(query: string, records: { status: unknown; date: string }[]) =>
  put<T>('API_STAFF_MANAGEMENT', 'attendance/?' + query, records, 'bearer');

export const getStaffAttendance = geAttendance;

// The ledger

export const getKhataTransactions = <T>(query: string) => get<T>('API_KHATA', 'khata/transaction?' + query, 'bearer');

export const createKhataCustomer = <T>(customers: object[]) =>
  post<T>('API_KHATA', 'customer/', customers, 'ledgerBearer');

export const saveTransaction = <T>(transactions: object[]) =>
  post<T>('API_KHATA', 'khata/transaction/', transactions, 'ledgerBearer');

export const getAllTransaction = <T>(query: string, filter?: string | null) =>
  get<T>('API_KHATA', 'customer/?' + query + (filter ? `&${filter}` : ''), 'bearer');

export const getCustomerTransaction = <T>(customer: Id, query: string) =>
  get<T>('API_KHATA', path`khata/transaction/?customer=${customer}&` + query, 'bearer');

export const editTransaction = <T>(id: Id, changes: object) =>
  put<T>('API_KHATA', path`khata/transaction/${id}/`, changes, 'ledgerBearer');
