import {
  anything,
  type Described,
  type Description,
  encoded,
  flag,
  id,
  listOf,
  number,
  record,
  statusOnly,
  text,
  withSent,
} from '@/core/describe';
import { getSelectedLanguageKey } from '@/core/session/sessionFacts';
import { get, type Id, path, patiently, read } from '../endpoint';
import type { Encoded } from './account';
import { candidate, candidateCtas } from './candidateRecord';

export type { CandidateRecord } from './candidateRecord';

const textOrNumber: Description<string | number> = (value) =>
  typeof value === 'string' || typeof value === 'number' ? value : undefined;

/** The filters and the sorting of a candidate list. Lists hold the titles of the chosen options. */
export const candidateSearchMap = record(
  {},
  {
    /** In kilometres; 0 means anywhere in the city. */
    location_distance: textOrNumber,
    has_resume: flag,
    missed_call: flag,
    skills: listOf(text),
    gender: listOf(text),
    qualification: listOf(text),
    english: listOf(text),
    experience_level: listOf(text),
    exclude_unlocked: anything,
    exclude_unlocked_duration: text,
    min_age: textOrNumber,
    max_age: textOrNumber,
    /** In rupees. */
    min_salary: textOrNumber,
    max_salary: textOrNumber,
    show_new: anything,
    sort_new: flag,
    sort_active: flag,
    sort_location: flag,
    sort_percentage_match: flag,
    term: text,
    search_exclusion: listOf(anything),
    candidate_status: listOf(text),
  },
);
export type CandidateSearchMap = Described<typeof candidateSearchMap>;

const rejectionReasonCard = record({}, { text, button_text: text, show_app_cta: flag, activity_open: text });
export type RejectionReasonCard = Described<typeof rejectionReasonCard>;

export const candidateList = record(
  {
    /** `next` is the query of the next page, absent on the last one. */
    candidates_data: record(
      { data: listOf(candidate) },
      { next: text, search_map: withSent(candidateSearchMap), count: number },
    ),
  },
  {
    /** Whether the employer may unlock candidates of this job post: see `VerificationStatus`. */
    verification_status: text,
    industry: text,
    /** Number of candidates in the tab that match the filter. */
    count: number,
    /** The template of a message to a candidate. */
    sms_content: text,
    rejection_reason_card: rejectionReasonCard,
    /** `value` is the number of candidates that the filter leaves out because they are unlocked already. */
    search_stats: record({}, { exclusion_count: record({}, { unlocked: record({}, { value: number }) }) }),
    export_allowed: flag,
    card_version: number,
    show_candidate_feedback_prompt: flag,
  },
);
/** One page of candidates. */
export type CandidateListResponse = Described<typeof candidateList>;

/** `page` is a query like the one in the answer's `next`. */
export const getCandidates = (tab: string, job_post_id: Id, page: string, search?: object | '' | null, ask = get) =>
  read(
    encoded(candidateList),
    ask(
      'VC_URL',
      path`/${tab}/?job_post_id=${job_post_id}&` +
        page +
        (search ? path`&search=${JSON.stringify(search)}` : '') +
        path`&lang=${getSelectedLanguageKey()}`,
      'bearer',
    ),
  );

interface ContactedCandidates {
  candidates: Id | Id[];
  jobpost_id: Id;
  source: string;
}

export interface UnlockRequest {
  called: ContactedCandidates[];
  unlocked: ContactedCandidates[];
}

const candidateUnlockResponse = record(
  {},
  {
    /** A key of `UnlockErrorCodes` if the unlock is refused. */
    verification_status: text,
    candidate_details: listOf(record({}, { candidate_id: id, mobile_no: text, resume: text, ctas: candidateCtas })),
  },
);
/** What an unlock reveals about one candidate. */
export type UnlockedDetails = NonNullable<Described<typeof candidateUnlockResponse>['candidate_details']>[number];

/** The service encodes its answer if `data` is encoded. */
export const unlockCandidate = (data: string | UnlockRequest) =>
  read(
    typeof data === 'string' ? encoded(candidateUnlockResponse) : candidateUnlockResponse,
    patiently.post('VC_URL', 'candidate-unlock/', { data }, 'bearer', 'label'),
  );

export interface ChosenCandidates {
  /** Ids of the candidates. */
  candidates: string[];
}

export const bulkUnlock = (job_post_id: Id, body: ChosenCandidates) =>
  read(
    statusOnly,
    patiently.post(
      'API_URL',
      path`api/employer/${job_post_id}/candidate_bulk/?tab_type=matched&response=null&request_source=view_candidates`,
      body,
      'bearer',
    ),
  );

const statusFeedbackQuestion = record(
  {},
  { question: text, responses: listOf(record({ constant_name: text }, { display_name: text })) },
);
export type StatusFeedbackQuestion = Described<typeof statusFeedbackQuestion>;

const statusChange = record(
  {},
  {
    success: flag,
    /** Id of this change, which is sent with the answer to `response_question`. */
    status_history_id: id,
    /** A question about the change. Empty if there is none. */
    response_question: statusFeedbackQuestion,
  },
);

export type StatusAnswer = Described<typeof statusChange>;

export const markCandidateStatus = (body: Encoded) =>
  read(encoded(statusChange), patiently.post('VC_URL', '/mark-candidate-status/', body, 'bearer'));

/** Any readable answer means that the feedback has been saved. */
export const saveCandidateStatusFeedbck = (body: Encoded) =>
  read(encoded(anything), patiently.post('VC_URL', '/save-candidate-status-feedback/', body, 'bearer'));

export const sendBulkSMS = (job_post_id: Id, body: ChosenCandidates) =>
  read(
    statusOnly,
    patiently.post(
      'API_URL',
      path`api/employer/employer-send-sms/jobpost-${job_post_id}/candidate-bulk/`,
      body,
      'bearer',
    ),
  );

/** `phone_no` is the employer's own number. */
export const exportCSV = (job_post_id: Id, phone_no: string, body: ChosenCandidates) =>
  read(
    statusOnly,
    patiently.post(
      'API_URL',
      path`api/employer/export-selected-candidates-to-csv/${job_post_id}?phone_no=${phone_no}`,
      body,
      'bearer',
    ),
  );
