import { get, type Id, path, post } from '../endpoint';

export const raiseSupportTicket = (body: { feedback: string; job_post_id?: Id | null }) =>
  post<{ ticket_raised?: boolean; ticket_id?: Id }>(
    'API_URL',
    'api/employer/account/support/raise-ticket/',
    body,
    'bearer',
    'label',
    'appBuild',
  );

export const getFulfilmentManagerNumber = <T>() =>
  get<T>('API_URL', 'api/employer/fulfillment-manager-number/', 'bearer');

export const getFreshworksConfig = <T>() => get<T>('FULFILLMENT_MS', 'fresh-works-configuration/', 'bearer');

export interface TipComment {
  employer_id: Id;
  employer_name: string;
  action: 'commented';
  element_id: Id;
  comment_text: string;
}

/** Answers 201. */
export const tipsAction = <T>(body: TipComment) => post<T>('API_TIPS_URL', 'elements/action', body, 'bearer');

export const tipsComments = <T>(elementId: Id, page: string) =>
  get<T>('API_TIPS_URL', path`elements/comment?element_id=${elementId}&` + page, 'bearer');
