import { AppConstants } from '@/core/AppConstants';
import {
  anything,
  type Described,
  flag,
  id,
  listOf,
  mapOf,
  number,
  record,
  statusOnly,
  text,
  withSent,
} from '@/core/describe';
import { getSelectedLanguageKey } from '@/core/session/sessionFacts';
import { get, type Id, path, patiently, post, put, query, quietly, read } from '../endpoint';
import { confirmDetailData, confirmedPost } from './confirmationRecords';
import { fullPages } from './fullPages';
import { addedJob, draftData, postedJob } from './formRecords';

/** A new employer has no access token yet and is identified by the `job_post_token` in the job post. */
export const jpAddJob = (jobPost: object, isNewUser = false) =>
  read(
    addedJob,
    isNewUser
      ? patiently.post('API_JP', '/add/', jobPost, 'label')
      : patiently.post('API_JP', '/add/', jobPost, 'bearer', 'label'),
  );

const jobCard = record({}, { type: text, cta: record({}, { primary: record({}, { on_click: text }) }) });

export const jobPostListItem = record(
  { id: number },
  {
    job_title: text,
    company_name: text,
    /** The number that candidates call about this job. */
    phone_no: text,
    address: text,
    location: text,
    city: text,
    min_salary: number,
    max_salary: number,
    qualification: text,
    experience: text,
    english: text,
    created_at: text,
    /** 0 if the job post is hidden. */
    visibility: number,
    plan: number,
    /** "N.A" if the number isn't known yet. */
    no_of_responses: text,
    no_of_missed_calls: number,
    no_of_matched_candidates: number,
    allow_boost: flag,
    is_free_sector_job: flag,
    job_expiry_date: text,
    days_remaining: number,
    should_override_redirect_to_recharge_on_activation: flag,
    /** One of the states in `jobStatus`. */
    dashboard_verification_status: text,
    rejection_reason: text,
    rejection_reason_text: text,
    /** The effect of a tap on "Activate": one of `JOBPOST_ACTIVATE_ACTIONS`. */
    on_activate_pressed_action: text,
    /** `type` is "default" for a job post. For a draft, `on_click` is "recharge_redirect" or "edit_draft". */
    job_card: jobCard,
    /** Set by the app once it knows which job posts have requirement suggestions. */
    should_show_suggestion: flag,
  },
);
/** A job post or a draft in the list of the job-posting service. A draft has few of these fields. */
export type JobPostListItem = Described<typeof jobPostListItem>;

const jobList = record(
  {
    /** `next` is "?" and the query of the next page, absent on the last one. */
    job_posts: fullPages('data', record({ data: listOf(jobPostListItem) }, { next: text })),
  },
  {
    jobpost_wise_per_call_charges: mapOf(number),
    job_post_filter: record({}, { options: listOf(record({ display: text, opt: text }, { selected: flag })) }),
    show_rejection_modal: flag,
  },
);
/** One page of the employer's job posts and drafts. */
export type JobListResponse = Described<typeof jobList>;

/** `filterAndPage` begins with "?". */
export const getJobsV2 = (filterAndPage: string, ask = get) =>
  read(
    jobList,
    ask(
      'API_JP',
      'jobposts' + filterAndPage + path`&lang=${getSelectedLanguageKey()}&session_id=${AppConstants.SESSION_ID}`,
      'bearer',
      'label',
      'build',
    ),
  );

/** Copies the answer about work from home from `job_post_type` to the field in which the service expects it. */
const withHomeAnswer = (job: unknown): unknown => {
  const is_work_from_home_job = Object(job).job_post_type?.is_work_from_home;
  return is_work_from_home_job == null ? job : { ...Object(job), is_work_from_home_job };
};

/** Yields the job post and, as `sent`, its original record, from which an edit sends back the unchanged fields. */
export const getJobById = (id: Id, ask = get) =>
  read((job) => withSent(postedJob)(withHomeAnswer(job)), ask('API_JP', path`/edit/${id}`, 'bearer'));

export const editJob = (id: Id, changes: object, response?: string | null) =>
  read(
    statusOnly,
    patiently.put('API_JP', path`/edit/${id}?` + (response ? path`response=${response}` : ''), changes, 'bearer'),
  );

const activation = record({}, { show_feedback: flag, post_active_pop_up_messages: listOf(text) });

export const postActiveDeactiveJobs = (id: Id, body: { is_published?: boolean | null }) =>
  read(
    activation,
    body.is_published
      ? patiently.put('API_JP', path`/activate/${id}`, body, 'bearer', 'label')
      : patiently.post('API_JP', path`/de-activate/${id}`, body, 'bearer', 'label'),
  );

export const hideJob = (id: Id) =>
  read(statusOnly, patiently.post('API_JP', path`/hide/${id}`, { source: 'app' }, 'bearer', 'label'));

export const unHideJob = (id: Id) =>
  read(statusOnly, patiently.post('API_JP', path`/unhide/${id}`, { source: 'app' }, 'bearer'));

/** `job_post_state` is a `dashboard_verification_status` with blanks instead of "_". */
export const getJobStatus = (id: Id, ask = get) =>
  read(
    record({}, { job_post_state: text, rejection_reason: text, rejection_reason_text: text }),
    ask('API_URL_NEW', path`/app/v1/jobposts/crud/state/${id}`, 'bearer'),
  );

/** Loads the `on_activate_pressed_action` of each job post, by its id. */
export const refreshActivateActions = (jobpost_ids: Id[]) =>
  read(mapOf(text), quietly.post('API_JP', '/crud-actions/on-activate/', { jobpost_ids }, 'bearer'));

const boostStatus = record({ is_allowed: flag }, { boosts_left: number });
export type BoostStatus = Described<typeof boostStatus>;

export const getBoostStatus = (ask = get) =>
  read(boostStatus, ask('SERVICING_MS', path`/boost/availability/?timestamp=${Date.now()}`, 'bearer'));

export const boostJobPost = (id: Id, body: { source: string; channel: string }) =>
  read(statusOnly, patiently.post('SERVICING_MS', path`/boost/${id}`, body, 'bearer'));

export const updateSalary = (id: Id, body: { action: 'salary'; data: unknown }) =>
  read(
    statusOnly,
    patiently.post('API_URL_NEW', path`app/v1/jobposts/posting/configuration/confirm-details/${id}`, body, 'bearer'),
  );

export interface FormLead {
  /** Absent until the service has created the lead. */
  id?: Id;
  email_id: string;
  phone_no: string;
  user_id: Id;
  form_data: object;
  is_job_posted: boolean;
}

export const saveFormLead = (lead: FormLead) =>
  read(record({}, { lead: id }), post('API_URL', 'api/employer/save-form-lead/', lead, 'bearer'));

export const getDraftById = (draft_id: Id, ask = get) =>
  read(draftData, ask('API_JP', '/draft/get/' + query({ draft_id }), 'bearer', 'label', 'build'));

export type DraftPrefill = Record<
  'city' | 'location' | 'companyName' | 'contactPersonName' | 'companyPhoneNumber' | 'companyEmailId' | 'jobAddress',
  string | undefined
>;

export const draftInit = (prefill_data: DraftPrefill) =>
  read(record({ draft_id: id }), post('API_JP', '/draft/new/', { prefill_data }, 'bearer', 'label', 'build'));

export const saveDraft = (draft_id: Id, draft_data: object) =>
  read(statusOnly, put('API_JP', 'draft/save/', { draft_id, draft_data }, 'bearer', 'label', 'build'));

export const deleteDraft = (draft_id: Id) =>
  read(statusOnly, patiently.put('API_JP', 'draft/delete/', { draft_id }, 'bearer'));

export const confirmDetail = (body: { jobpost_id: Id }) =>
  read(confirmedPost, post('API_JP', 'posting-flow/confirm-detail/', body, 'bearer'));

export const confirmDetailV2 = (body: { jobpost_id: Id }) =>
  read(confirmDetailData, quietly.post('API_JP', 'posting-flow/confirm-detail-extended/', body, 'bearer'));

export const getCandidatesCount = (body: { jp_ids: string[] }) =>
  read(anything, post('API_URL_NEW', 'app/v1/jobposts/view-candidates-count/list/', body, 'bearer'));
