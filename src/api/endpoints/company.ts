import { type Described, type Description, id, listOf, number, record, statusOnly, text } from '@/core/describe';
import type { PickedFile } from '@/platform/interfaces';
import { get, type Id, patiently, post, read } from '../endpoint';
import { request } from '../serviceClients';

// The services identify the company by the access token. The `_employerId` that some functions take isn't sent.

const companyMedia = record({ id, url: text });
export type SavedMedia = Described<typeof companyMedia>;

const companyPerk = record(
  { id },
  {
    /** Keys of perks and free texts, separated by "|". */
    perk: text,
  },
);
export type CompanyPerk = Described<typeof companyPerk>;

/** A profile without a place may have 0 for it. */
const coordinate: Description<number> = (value) => number(value) || undefined;

const companyProfile = record(
  {},
  {
    company_name: text,
    company_description: text,
    profile_pic_path: text,
    established_year: text,
    no_of_employees: text,
    industry_type: text,
    gst_no: text,
    location_latitude: coordinate,
    location_longitude: coordinate,
    location_address: text,
    media: listOf(companyMedia),
    perks: listOf(companyPerk),
  },
);
/** The company profile that candidates see. */
export type CompanyProfileData = Described<typeof companyProfile>;

export const getCompanyProfileData = (ask = get) => read(companyProfile, ask('PAYMENT_API_URL', 'profile/', 'bearer'));

/** The answer to a save. It matters only if the service has corrected the GST number. */
const savedProfile: Description<{ gst_no?: string }> = (answer) => record({}, { gst_no: text })(answer) ?? {};

/** Saves the given fields of the profile. The others stay unchanged. */
export const saveBasicCompanyDetails = (_employerId: Id, body: Partial<CompanyProfileData>) =>
  read(savedProfile, patiently.post('PAYMENT_API_URL', 'profile/', body, 'bearer'));

/** Requests the address for an image upload: the first of three steps, before `hitSignedUrl` and `uploadMedia`. */
export const uploadOnS3 = ({ origin = 'employer_profile', file }: { origin?: string; file: string }) =>
  read(record({ signedUrl: text }), patiently.post('S3_URL', '', { origin, filename: file }));

/** Time limit (ms) of an upload: a photo may have several megabytes, and the line may be slow. */
const UPLOAD_TIMEOUT = 180_000;

export const hitSignedUrl = (signedUrl: string, image: PickedFile) =>
  read(
    statusOnly,
    request('API_URL_NEW', 'PUT', signedUrl, image, [{ ContentEncoding: 'base64', ContentType: 'image/jpeg' }], {
      timeout: UPLOAD_TIMEOUT,
    }),
  );

export const uploadMedia = (_employerId: Id, body: { media_type: 1; media_url: string; action_type: 'add' }) =>
  read(record({ id }), patiently.post('PAYMENT_API_URL', 'profile/media/', body, 'bearer'));

export const deleteMedia = (_employerId: Id, body: { media_id: Id; action_type: 'delete' }) =>
  read(statusOnly, patiently.post('PAYMENT_API_URL', 'profile/media/', body, 'bearer'));

export const addPerks = (_employerId: Id, body: { id: Id; industry: 'all'; perk: string }) =>
  read(statusOnly, patiently.post('PAYMENT_API_URL', 'profile/perk/', body, 'bearer'));

// Hiring analytics

const analysedJob = record({ id }, { job_title: text, verification_status: record({}, { label: text }) });
/** A job post that the employer can choose in the hiring analytics. */
export type AnalysedJob = Described<typeof analysedJob>;

const jobPostList = record({ job_posts: record({ count: number, data: listOf(analysedJob) }) });
export type JobPostList = Described<typeof jobPostList>;

export const getJobPostData = (query: string) =>
  read(jobPostList, get('API_URL', 'api/emp-ms/jobpost/dashboard/list/?' + query, 'bearer'));

const distribution = listOf(record({ name: text, value: number }));
/** Number of calls by group of candidates, e.g. by age. */
export type Distribution = Described<typeof distribution>;

const jobPostPerformance = record(
  { calls_count: number },
  {
    views_count: number,
    unlock_count: number,
    interview_count: number,
    hired_count: number,
    age_count: distribution,
    gender_count: distribution,
    experience_count: distribution,
    location_count: distribution,
    qualification_count: distribution,
    skill_count: distribution,
  },
);
export type JobPostPerformanceResponse = Described<typeof jobPostPerformance>;

export const getPerformanceData = (filter: object) =>
  read(jobPostPerformance, post('API_URL', 'api/emp-ms/jobpost/analytics/jobpost-performance/', filter, 'bearer'));
