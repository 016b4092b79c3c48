import { anything, type Described, flag, id, listOf, record, text } from '@/core/describe';
import { get, type Id, path, post, put, read } from '../endpoint';

// Ratings

export const getNpsStatus = (job?: { jobId: Id; location: string }) =>
  get(
    'API_URL',
    job
      ? path`api/employer/v3/specific-job-nps-feedback/${job.jobId}/${job.location}?source=app`
      : 'api/employer/v3/nps-feedback/?source=app',
    'bearer',
  );

export interface NpsAnswer {
  question: string;
  response: number | string;
  /** "app_auto" when the app has asked by itself, "app_manual" when the employer has opened the question. */
  source: string;
  open_feedback?: string;
}

export const postNpsFeedback = (actionId: Id, body: NpsAnswer) =>
  read(anything, post('API_URL', path`api/employer/v3/nps-feedback/${actionId}`, body, 'bearer', 'source'));

export const postRatingFeedback = (body: { score: number; source: 'app' }) =>
  post('API_URL', 'api/employer/v3/nps-feedback/rating/', body, 'bearer');

export const stopNPSGet = () => put('API_URL', 'api/employer/v3/deactivate-nps-feedback/stop/', {}, 'bearer', 'source');

interface EmployerFeedback {
  response: string;
  comment: string;
  source: 'app';
  action_type: 'activate_feedback' | 'deactivate_feedback';
  /** Of the answer that this one continues. */
  feedback_id?: Id;
}

export const postEmployerFeedback = (jobPostId: Id, body: EmployerFeedback) =>
  read(
    record({}, { feedback_id: id }),
    post('API_URL_NEW', path`jobpost/action/employer_feedback/${jobPostId}`, body, 'bearer'),
  );

// Questionnaires

const npsOption = record(
  { response_id: id },
  { response_constant: text, response_reason_question: text, response_reason_list: listOf(text) },
);
/** One face of the question, from very sad to very happy. */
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
    /** A word of the description that is the `target` of a link shows the link's label. */
    link: listOf(record({ target: text, label: text, href: text })),
  },
);
export type Thanks = Described<typeof thanks>;

export const saveNPSResponse = (body: QuestionnaireAnswer) =>
  read(thanks, post('API_URL', 'api/nps/employer/save-responses/', body, 'bearer', 'label', 'appBuild'));

export const getNPSDataV2 = (action: Id) =>
  get('API_URL', path`api/nps/employer/get-questions-v2/${action}`, 'bearer', 'label', 'appBuild');

export const saveNPSResponseV2 = (body: object) =>
  post('API_URL', 'api/nps/employer/save-responses-v2/', body, 'bearer', 'label', 'appBuild');

export const getNpsEvent = (source: Id) =>
  get('API_URL', path`api/nps/employer/get-nps-event/?source=${source}`, 'bearer', 'label', 'appBuild');

export const getNpsEventV2 = () =>
  read(
    record({}, { event_name: text, showNPS: flag }),
    get('API_URL', 'api/nps/employer/get-nps-event-v2/', 'bearer', 'label', 'appBuild'),
  );

// The survey about the candidate database

export const getDBNPS = (eventName: string, sessionId: string, jobPostId?: Id | null) =>
  get(
    'API_URL',
    path`api/nps/employer/get-dbnps/?event_name=${eventName}&session_id=${sessionId}` +
      (jobPostId ? path`&job_post_id=${jobPostId}` : ''),
    'bearer',
  );

export const saveDBNPSResponse = (body: object) =>
  post('API_URL', 'api/nps/employer/save-dbnps-response/', body, 'bearer');

export const skipDBNPS = (questionId: Id) =>
  get('API_URL', path`api/nps/employer/skip-dbnps/?dbnps_question_id=${questionId}`, 'bearer');
