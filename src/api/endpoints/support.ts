import { get, type Id, path, post } from '../endpoint';

export const raiseSupportTicket = (body: { feedback: string; job_post_id?: Id | null }) =>
  post('API_URL', 'api/employer/account/support/raise-ticket/', body, 'bearer', 'label', 'appBuild');

export const getFulfilmentManagerNumber = () => get('API_URL', 'api/employer/fulfillment-manager-number/', 'bearer');

export const getFreshworksConfig = () => get('FULFILLMENT_MS', 'fresh-works-configuration/', 'bearer');

export interface TipComment {
  employer_id: Id;
  employer_name: string;
  action: 'commented';
  element_id: Id;
  comment_text: string;
}

/** Answers 201. */
export const tipsAction = (body: TipComment) => post('API_TIPS_URL', 'elements/action', body, 'bearer');

export const tipsComments = (elementId: Id, page: string) =>
  get('API_TIPS_URL', path`elements/comment?element_id=${elementId}&` + page, 'bearer');
