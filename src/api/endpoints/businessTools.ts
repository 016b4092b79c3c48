import { formatDate, localMidnight } from '@/core/utility/dates';
import { get, type Id, path, post, put } from '../endpoint';

// Applicant tracking

export const getATSList = (query: string) => get('API_ATS_URL', 'api/emp-ats/ecs/?' + query, 'bearer');

export const getATSSummary = () => get('API_ATS_URL', 'api/emp-ats/dashboard/', 'bearer');

export const getJobList = () => get('API_ATS_URL', 'api/emp-ats/job/', 'bearer');

export const updateATSStatus = (body: object = {}) =>
  post('API_ATS_URL', 'api/emp-ats/ecs/update_ecs/', body, 'bearer');

export const postATSRejectFeedback = (body: object = {}) => post('API_ATS_URL', 'api/emp-ats/ecsf/', body, 'bearer');

export const postATSInterviewTiming = (body: object = {}) => post('API_ATS_URL', 'api/emp-ats/eci/', body, 'bearer');

const day = (fromToday: number) => formatDate(localMidnight(fromToday), 'YYYY-MM-DD');

/** The interviews of today and tomorrow. */
export const getInterviewData = () =>
  get(
    'API_ATS_URL',
    path`api/emp-ats/ecs/?limit=999&offset=0&jobs=&status=6&interview_date_range=${day(0)},${day(1)}`,
    'bearer',
  );

export const bulkUpdateAts = () => post('API_URL', 'api/employer/v3/jobposts/bulk-update-ats-data/', {}, 'bearer');

// Staff

export const createStaff = (staff: object[]) => post('API_STAFF_MANAGEMENT', 'onboarding/staff/', staff, 'bearer');

export const getAllStaffDetail = (staffId: Id = '', searchTerm = '', query = '') =>
  get(
    'API_STAFF_MANAGEMENT',
    'onboarding/staff/?' +
      (staffId ? path`staff_id=${staffId}` + (query && '&') : '') +
      query +
      (searchTerm ? path`&search_term=${searchTerm}` : ''),
    'bearer',
  );

export const createPayment = (payment: object) =>
  post('API_STAFF_MANAGEMENT', 'payment/transaction/', payment, 'bearer');

export const getStaffPaymentTranscation = (staff: Id | null | undefined, query: string) =>
  get('API_STAFF_MANAGEMENT', 'payment/transaction/?' + (staff ? path`staff=${staff}&` : '') + query, 'bearer');

export const geAttendanceSchedule = () => get('API_STAFF_MANAGEMENT', 'attendance/schedule/', 'bearer');

export const createAttendanceSchedule = (body: { recurrences: unknown }) =>
  post('API_STAFF_MANAGEMENT', 'attendance/schedule/', body, 'bearer');

export const updateAttendanceSchedule = (body: { recurrences: unknown }) =>
  put('API_STAFF_MANAGEMENT', 'attendance/schedule/', body, 'bearer');

export const geAttendance = (query: string) => get('API_STAFF_MANAGEMENT', 'attendance/?' + query, 'bearer');

export const markAttendance = (query: string, records: { status: unknown; date: string }[]) =>
  put('API_STAFF_MANAGEMENT', 'attendance/?' + query, records, 'bearer');

export const getStaffAttendance = geAttendance;

// The ledger

export const getKhataTransactions = (query: string) => get('API_KHATA', 'khata/transaction?' + query, 'bearer');

export const createKhataCustomer = (customers: object[]) => post('API_KHATA', 'customer/', customers, 'ledgerBearer');

export const saveTransaction = (transactions: object[]) =>
  post('API_KHATA', 'khata/transaction/', transactions, 'ledgerBearer');

export const getAllTransaction = (query: string, filter?: string | null) =>
  get('API_KHATA', 'customer/?' + query + (filter ? `&${filter}` : ''), 'bearer');

export const getCustomerTransaction = (customer: Id, query: string) =>
  get('API_KHATA', path`khata/transaction/?customer=${customer}&` + query, 'bearer');

export const editTransaction = (id: Id, changes: object) =>
  put('API_KHATA', path`khata/transaction/${id}/`, changes, 'ledgerBearer');
