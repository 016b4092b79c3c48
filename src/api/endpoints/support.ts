import { anything, date, type Described, flag, id, listOf, record, Refusal, statusOnly, text } from '@/core/describe';
import { get, type Id, path, patiently, quietly, read } from '../endpoint';

export const raiseSupportTicket = (body: { feedback: string; job_post_id?: Id | null }) =>
  read(
    record({}, { ticket_raised: flag, ticket_id: id }),
    patiently.post('API_URL', 'api/employer/account/support/raise-ticket/', body, 'bearer', 'label', 'appBuild'),
  );

export const getFulfilmentManagerNumber = () =>
  read(anything, get('API_URL', 'api/employer/fulfillment-manager-number/', 'bearer'));

const chatConfiguration = record(
  {},
  {
    app_id: text,
    app_key: text,
    domain: text,
    first_name: text,
    email: text,
    phone_no: text,
    /** The id by which the chat service finds the employer's conversations. */
    user_id: id,
    /** Whether the support desk takes chats at the moment. */
    isLive: flag,
    manager_phone_number: text,
  },
);
export type ChatConfiguration = Described<typeof chatConfiguration>;

export const getFreshworksConfig = () =>
  read(chatConfiguration, quietly.get('FULFILLMENT_MS', 'fresh-works-configuration/', 'bearer'));

export interface NewTipComment {
  employer_id: Id;
  employer_name: string;
  action: 'commented';
  element_id: Id;
  comment_text: string;
}

/** The service publishes a comment only if it answers 201. Other successful statuses, such as 200, are refusals. */
export async function tipsAction(body: NewTipComment) {
  const answer = await read(statusOnly, patiently.post('API_TIPS_URL', 'elements/action', body, 'bearer'));
  if (answer.status !== 201) throw new Refusal(null);
  return answer;
}

const tipComment = record({}, { employer_id: id, employer_name: text, comment_text: text, created_at: date });
export type TipComment = Described<typeof tipComment>;

/** `page` is a query such as "offset=0&limit=10". `next` is that of the next page, empty on the last one. */
export const tipsComments = (elementId: Id, page: string, ask = get) =>
  read(
    record({ result: listOf(tipComment) }, { next: text }),
    ask('API_TIPS_URL', path`elements/comment?element_id=${elementId}&` + page, 'bearer'),
  );
