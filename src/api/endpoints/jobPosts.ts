import { AppConstants } from '@/core/AppConstants';
import type { LoginData } from '@/core/session/LoginData';
import { getSelectedLanguageKey } from '@/core/session/sessionFacts';
import { get, type Id, path, post, put, query } from '../endpoint';

export interface AddedJob {
  data?: { id: number; employer_data?: { user_association?: string } };
  /** These come when the job post has made its author an employer. */
  userId?: number;
  is_personal_password_generated?: boolean;
  token?: LoginData['token'];
}

/** A new employer has no token yet: the job-post token in the record tells who posts. */
export const jpAddJob = (jobPost: object, isNewUser = false) =>
  isNewUser
    ? post<AddedJob>('API_JP', '/add/', jobPost, 'label')
    : post<AddedJob>('API_JP', '/add/', jobPost, 'bearer', 'label');

/** `filterAndPage` begins with "?". */
export const getJobsV2 = <T>(filterAndPage: string) =>
  get<T>(
    'API_JP',
    'jobposts' + filterAndPage + path`&lang=${getSelectedLanguageKey()}&session_id=${AppConstants.SESSION_ID}`,
    'bearer',
    'label',
    'build',
  );

export const getJobById = <T>(id: Id) => get<T>('API_JP', path`/edit/${id}`, 'bearer');

export const editJob = <T>(id: Id, changes: object, response?: string | null) =>
  put<T>('API_JP', path`/edit/${id}?` + (response ? path`response=${response}` : ''), changes, 'bearer');

/** Takes over the accepted suggestions, which `added_from` marks. */
export const updateSuggestions = editJob;

export const postActiveDeactiveJobs = <T>(id: Id, body: { is_published?: boolean | null }) =>
  body.is_published
    ? put<T>('API_JP', path`/activate/${id}`, body, 'bearer', 'label')
    : post<T>('API_JP', path`/de-activate/${id}`, body, 'bearer', 'label');

export const hideJob = (id: Id) => post('API_JP', path`/hide/${id}`, { source: 'app' }, 'bearer', 'label');

export const unHideJob = (id: Id) => post('API_JP', path`/unhide/${id}`, { source: 'app' }, 'bearer');

/** The words of the state are joined by "_" on the dashboard. */
export const getJobStatus = <T extends { job_post_state?: string }>(id: Id) =>
  get<T>('API_URL_NEW', path`/app/v1/jobposts/crud/state/${id}`, 'bearer');

/** Answers what a tap on "Activate" does, for each job post. */
export const refreshActivateActions = (jobpost_ids: Id[]) =>
  post<Record<string, string>>('API_JP', '/crud-actions/on-activate/', { jobpost_ids }, 'bearer');

export const getBoostStatus = <T>() =>
  get<T>('SERVICING_MS', path`/boost/availability/?timestamp=${Date.now()}`, 'bearer');

export const boostJobPost = (id: Id, body: { source: string; channel: string }) =>
  post('SERVICING_MS', path`/boost/${id}`, body, 'bearer');

export const updateSalary = <T>(id: Id, body: { action: 'salary'; data: unknown }) =>
  post<T>('API_URL_NEW', path`app/v1/jobposts/posting/configuration/confirm-details/${id}`, body, 'bearer');

export interface FormLead {
  /** Once the lead exists. */
  id?: Id;
  email_id: string;
  phone_no: string;
  user_id: Id;
  form_data: object;
  is_job_posted: boolean;
}

export const saveFormLead = (lead: FormLead) =>
  post<{ lead?: Id }>('API_URL', 'api/employer/save-form-lead/', lead, 'bearer');

export const getDraftById = <T>(draft_id: Id) =>
  get<T>('API_JP', '/draft/get/' + query({ draft_id }), 'bearer', 'label', 'build');

type DraftPrefill = Record<
  'city' | 'location' | 'companyName' | 'contactPersonName' | 'companyPhoneNumber' | 'companyEmailId' | 'jobAddress',
  string | undefined
>;

export const draftInit = (prefill_data: DraftPrefill) =>
  post<{ draft_id?: Id }>('API_JP', '/draft/new/', { prefill_data }, 'bearer', 'label', 'build');

export const saveDraft = (draft_id: Id, draft_data: object) =>
  put('API_JP', 'draft/save/', { draft_id, draft_data }, 'bearer', 'label', 'build');

export const deleteDraft = (draft_id: Id) => put('API_JP', 'draft/delete/', { draft_id }, 'bearer');

export const confirmDetail = <T>(body: { jobpost_id: Id }) =>
  post<T>('API_JP', 'posting-flow/confirm-detail/', body, 'bearer');

export const confirmDetailV2 = <T extends { proxy_captcha_response?: string | null }>(body: { jobpost_id: Id }) =>
  post<T>('API_JP', 'posting-flow/confirm-detail-extended/', body, 'bearer');

export const getCandidatesCount = <T>(body: { jp_ids: string[] }) =>
  post<T>('API_URL_NEW', 'app/v1/jobposts/view-candidates-count/list/', body, 'bearer');
