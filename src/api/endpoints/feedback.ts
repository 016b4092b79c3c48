import { get, type Id, path, post, put } from '../endpoint';

// Ratings

export const getNpsStatus = <T>(job?: { jobId: Id; location: string }) =>
  get<{ nps?: T }>(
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
  post('API_URL', path`api/employer/v3/nps-feedback/${actionId}`, body, 'bearer', 'source');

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
  post<{ feedback_id?: Id }>('API_URL_NEW', path`jobpost/action/employer_feedback/${jobPostId}`, body, 'bearer');

// Questionnaires

export const getNPSData = <T>(action: Id) =>
  get<T>('API_URL', path`api/nps/employer/get-questions/${action}`, 'bearer', 'label', 'appBuild');

export interface QuestionnaireAnswer {
  nps_question_id: Id;
  source: 'app';
  response_list: { response_id: Id | null; response_reason_list: string[] | null }[];
  open_feedback: string | null;
}

export const saveNPSResponse = <T>(body: QuestionnaireAnswer) =>
  post<T>('API_URL', 'api/nps/employer/save-responses/', body, 'bearer', 'label', 'appBuild');

export const getNPSDataV2 = <T>(action: Id) =>
  get<T>('API_URL', path`api/nps/employer/get-questions-v2/${action}`, 'bearer', 'label', 'appBuild');

export const saveNPSResponseV2 = <T>(body: object) =>
  post<T>('API_URL', 'api/nps/employer/save-responses-v2/', body, 'bearer', 'label', 'appBuild');

export const getNpsEvent = <T>(source: Id) =>
  get<T>('API_URL', path`api/nps/employer/get-nps-event/?source=${source}`, 'bearer', 'label', 'appBuild');

export const getNpsEventV2 = <T>() =>
  get<T>('API_URL', 'api/nps/employer/get-nps-event-v2/', 'bearer', 'label', 'appBuild');

// The survey about the candidate database

export const getDBNPS = <T>(eventName: string, sessionId: string, jobPostId?: Id | null) =>
  get<T>(
    'API_URL',
    path`api/nps/employer/get-dbnps/?event_name=${eventName}&session_id=${sessionId}` +
      (jobPostId ? path`&job_post_id=${jobPostId}` : ''),
    'bearer',
  );

export const saveDBNPSResponse = <T>(body: object) =>
  post<T>('API_URL', 'api/nps/employer/save-dbnps-response/', body, 'bearer');

export const skipDBNPS = (questionId: Id) =>
  get('API_URL', path`api/nps/employer/skip-dbnps/?dbnps_question_id=${questionId}`, 'bearer');
