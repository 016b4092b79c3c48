import { anything, type Described, flag, id, listOf, mapOf, orNone, record, statusOnly, text } from '@/core/describe';
import { get, type Id, path, patiently, post, put, read } from '../endpoint';

// Ratings

const scoreReasons = record(
  {},
  { title: text, question: text, options: listOf(record({ display: text }, { value: id })) },
);
export type ScoreReasons = Described<typeof scoreReasons>;

const npsData = record(
  {},
  {
    action_id: id,
    /** The kind of feedback. Absent if there is nothing to ask. */
    nps: text,
    /** `options` has the possible reasons for each score. */
    config: record({}, { title: text, question: text, options: mapOf(scoreReasons) }),
  },
);
/** A question for a rating from 1 to 5. */
export type NpsData = Described<typeof npsData>;

export const getNpsStatus = (job?: { jobId: Id; location: string }) =>
  read(
    npsData,
    get(
      'API_URL',
      job
        ? path`api/employer/v3/specific-job-nps-feedback/${job.jobId}/${job.location}?source=app`
        : 'api/employer/v3/nps-feedback/?source=app',
      'bearer',
    ),
  );

export interface NpsAnswer {
  question: string;
  response: number | string;
  /** "app_auto" if the app has opened the question, "app_manual" if the employer has. */
  source: string;
  open_feedback?: string;
}

export const postNpsFeedback = (actionId: Id, body: NpsAnswer) =>
  read(statusOnly, post('API_URL', path`api/employer/v3/nps-feedback/${actionId}`, body, 'bearer', 'source'));

export const postRatingFeedback = (body: { score: number; source: 'app' }) =>
  read(statusOnly, patiently.post('API_URL', 'api/employer/v3/nps-feedback/rating/', body, 'bearer'));

/** Stops the marketplace from asking for ratings unprompted. */
export const stopNPSGet = () =>
  read(statusOnly, put('API_URL', 'api/employer/v3/deactivate-nps-feedback/stop/', {}, 'bearer', 'source'));

interface EmployerFeedback {
  response: string;
  comment: string;
  source: 'app';
  action_type: 'activate_feedback' | 'deactivate_feedback';
  /** Id of an earlier answer that this one adds to. */
  feedback_id?: Id;
}

export const postEmployerFeedback = (jobPostId: Id, body: EmployerFeedback) =>
  read(
    record({}, { feedback_id: id }),
    patiently.post('API_URL_NEW', path`jobpost/action/employer_feedback/${jobPostId}`, body, 'bearer'),
  );

// Questionnaires

const npsOption = record(
  { response_id: id },
  { response_constant: text, response_reason_question: text, response_reason_list: listOf(text) },
);
/** One of the faces to choose from, which go from very sad to very happy. */
export type NpsOption = Described<typeof npsOption>;

export const getNPSData = (action: Id) =>
  read(
    record({ nps_question_id: id, question: text }, { response_list: listOf(npsOption) }),
    get('API_URL', path`api/nps/employer/get-questions/${action}`, 'bearer', 'label', 'appBuild'),
  );

export interface QuestionnaireAnswer {
  nps_question_id: Id;
  source: 'app';
  response_list: { response_id: Id | null; response_reason_list: string[] | null }[];
  open_feedback: string | null;
}

const thanks = record(
  {},
  {
    description: text,
    /** If a word of the description is the `target` of a link, that link is shown instead, with its `label`. */
    link: listOf(record({ target: text, label: text, href: text })),
  },
);
export type Thanks = Described<typeof thanks>;

export const saveNPSResponse = (body: QuestionnaireAnswer) =>
  read(thanks, patiently.post('API_URL', 'api/nps/employer/save-responses/', body, 'bearer', 'label', 'appBuild'));

/** Its `response_reason_list` is sent back unchanged with the answer. */
const followUpReason = record({ main_reason: text }, { response_reason_list: anything });
export type FollowUpReason = Described<typeof followUpReason>;

const npsReason = record(
  { main_reason: text },
  {
    response_reason_question: text,
    response_click_activity: text,
    on_click_override: anything,
    response_reason_list: listOf(followUpReason),
  },
);
export type NpsReason = Described<typeof npsReason>;

const npsResponseOption = record(
  { response_id: id },
  {
    response_icon: text,
    response_constant: text,
    ctaType: text,
    response_reason_question: text,
    response_click_activity: text,
    response_reason_list: listOf(npsReason),
  },
);
export type NpsResponseOption = Described<typeof npsResponseOption>;

const npsQuestion = record(
  {},
  {
    header: text,
    question: text,
    /** "range" or "single_select" */
    response_type: text,
    /** The effect of choosing an answer: "show_multiselect" asks for reasons, "save" saves it at once. */
    response_click_activity: text,
    response_list: listOf(npsResponseOption),
    nps_question_id: id,
    jobpost_id: id,
    support_ticket_question: text,
    support_ticket_options: listOf(record({ key: text, label: text }, { selected: flag })),
  },
);

/** The answer is an empty record if there is nothing to ask. */
export const getNPSDataV2 = (action: Id) =>
  read(npsQuestion, get('API_URL', path`api/nps/employer/get-questions-v2/${action}`, 'bearer', 'label', 'appBuild'));

export interface NpsSaveRequestV2 {
  nps_question_id: Id;
  source: 'app';
  response_list: [{ response_id: Id | null; response_reason_list: object[] | null }];
  raise_support_ticket: boolean;
  device_fingerprint: string;
  /** 4 if the sheet was closed on its first question, otherwise 2. */
  current_status_type: 2 | 4;
}

const npsSaveResult = record(
  {},
  {
    employer_type: text,
    /** One text, or two separated by "||". */
    description: text,
    link: listOf(record({ target: text, label: text, href: text })),
    closure_icon: text,
    next_question: text,
  },
);
export type NpsSaveResult = Described<typeof npsSaveResult>;

export const saveNPSResponseV2 = (body: NpsSaveRequestV2) =>
  read(
    orNone(npsSaveResult),
    patiently.post('API_URL', 'api/nps/employer/save-responses-v2/', body, 'bearer', 'label', 'appBuild'),
  );

export const getNpsEvent = (source: Id) =>
  read(
    record({}, { event_name: text }),
    get('API_URL', path`api/nps/employer/get-nps-event/?source=${source}`, 'bearer', 'label', 'appBuild'),
  );

export const getNpsEventV2 = () =>
  read(
    record({}, { event_name: text, showNPS: flag }),
    get('API_URL', 'api/nps/employer/get-nps-event-v2/', 'bearer', 'label', 'appBuild'),
  );

// The survey about the candidate database

const databaseQuestion = record(
  { question_id: id },
  { header: text, question: text, response_type: text, response_list: listOf(npsResponseOption) },
);

export const getDBNPS = (eventName: string, sessionId: string, jobPostId?: Id | null) =>
  read(
    record({}, { should_ask_dbnps: flag, dbnps_question_config: databaseQuestion }),
    get(
      'API_URL',
      path`api/nps/employer/get-dbnps/?event_name=${eventName}&session_id=${sessionId}` +
        (jobPostId ? path`&job_post_id=${jobPostId}` : ''),
      'bearer',
    ),
  );

interface ReasonForOption {
  main_reason: string;
  response_list?: { main_reason: string; open_feedback?: string }[];
}

export interface DbNpsResponse {
  dbnps_question_id: Id;
  option_chosen: Id;
  reasons_for_option_chosen: ReasonForOption[];
  source: 'app';
  open_feedback?: string;
}

export const saveDBNPSResponse = (body: DbNpsResponse) =>
  read(
    orNone(record({}, { next_question: text, closure_icon: text, closure_text: text })),
    patiently.post('API_URL', 'api/nps/employer/save-dbnps-response/', body, 'bearer'),
  );

export const skipDBNPS = (questionId: Id) =>
  read(statusOnly, get('API_URL', path`api/nps/employer/skip-dbnps/?dbnps_question_id=${questionId}`, 'bearer'));
