import { get, type Id, post, put } from '../endpoint';

// The token tells whose company it is. Some calls are handed the employer's id all the same.

export const getCompanyProfileData = () => get('PAYMENT_API_URL', 'profile/', 'bearer');

export const saveBasicCompanyDetails = (_employerId: Id, body: object) =>
  post('PAYMENT_API_URL', 'profile/', body, 'bearer');

/** Asks where an image may be put: the first of three steps, before `hitSignedUrl` and `uploadMedia`. */
export const uploadOnS3 = ({ origin = 'employer_profile', file }: { origin?: string; file: string }) =>
  post('S3_URL', '', { origin, filename: file });

export const hitSignedUrl = (signedUrl: string, image: ArrayBuffer) =>
  put('API_URL_NEW', signedUrl, image, { ContentEncoding: 'base64', ContentType: 'image/jpeg' });

export const uploadMedia = (_employerId: Id, body: { media_type: 1; media_url: string; action_type: 'add' }) =>
  post('PAYMENT_API_URL', 'profile/media/', body, 'bearer');

export const deleteMedia = (_employerId: Id, body: { media_id: Id; action_type: 'delete' }) =>
  post('PAYMENT_API_URL', 'profile/media/', body, 'bearer');

export const addPerks = (_employerId: Id, body: { id: Id; industry: 'all'; perk: string }) =>
  post('PAYMENT_API_URL', 'profile/perk/', body, 'bearer');

// Hiring analytics

export const getJobPostData = (query: string) =>
  get('API_URL', 'api/emp-ms/jobpost/dashboard/list/?' + query, 'bearer');

export const getPerformanceData = (filter: object) =>
  post('API_URL', 'api/emp-ms/jobpost/analytics/jobpost-performance/', filter, 'bearer');
