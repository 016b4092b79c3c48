import type { FollowUpReason, NpsReason, NpsResponseOption } from '@/api/endpoints/feedback';

/** A reason for the chosen answer, as it can be ticked. */
export interface NpsReasonChoice {
  key: string;
  label: string;
  selected: boolean;
  /** Asked for on a page of their own, once this one is ticked. */
  subResponseReasonList: FollowUpReason[];
  onClickOverride: unknown;
  subresponseReasonQuestion?: string;
  subresponseClickActivity?: string;
  childResponseReasonQuestion?: string;
  childResponseClickActivity?: string;
  openFeedback: string;
}

/** A reason on the page that follows the ticked reason `parentReason`. */
export interface NpsFollowUpChoice {
  key: string;
  label: string;
  selected: boolean;
  parentReason: string;
  responseReasonQuestion?: string;
  childResponseReasonList: unknown;
  openFeedback: string | null;
}

/** The reason that the employer words. */
export const isOther = ({ key }: { key: string }): boolean => key === 'Other' || key === 'Others';

/** The employer's own words come last, and once. */
const inOrder = <Choice extends { key: string }>(choices: Choice[]): Choice[] => [
  ...choices.filter((choice) => !isOther(choice)),
  ...choices.filter(isOther).slice(0, 1),
];

export const reasonChoicesOf = ({
  response_reason_list = [],
  response_reason_question,
  response_click_activity,
}: NpsResponseOption): NpsReasonChoice[] =>
  inOrder(
    response_reason_list.map((reason: NpsReason) => ({
      key: reason.main_reason,
      label: reason.main_reason,
      selected: false,
      subResponseReasonList: reason.response_reason_list ?? [],
      onClickOverride: reason.on_click_override,
      subresponseReasonQuestion: response_reason_question,
      subresponseClickActivity: response_click_activity,
      childResponseReasonQuestion: reason.response_reason_question,
      childResponseClickActivity: reason.response_click_activity,
      openFeedback: '',
    })),
  );

/** A page for each ticked reason that has further ones, in the service's order. */
export const followUpPagesOf = (reasons: NpsReasonChoice[]): NpsFollowUpChoice[][] =>
  reasons
    .filter(({ selected, subResponseReasonList }) => selected && subResponseReasonList.length > 0)
    .map((reason) =>
      reason.subResponseReasonList.map(({ main_reason, response_reason_list }) => ({
        key: main_reason,
        label: main_reason,
        selected: false,
        parentReason: reason.key,
        responseReasonQuestion: reason.childResponseReasonQuestion,
        childResponseReasonList: response_reason_list,
        openFeedback: null,
      })),
    );

const pageAnswer = (page: NpsFollowUpChoice[]) => ({
  main_reason: page[0]?.parentReason,
  response_reason_list: page
    .filter(({ selected }) => selected)
    .map(({ key, childResponseReasonList }) => ({ main_reason: key, response_reason_list: childResponseReasonList })),
  openFeedback: page.find(isOther)?.openFeedback ?? null,
});

const reasonAnswer = ({ key, openFeedback }: NpsReasonChoice) => ({
  main_reason: key,
  response_reason_list: null,
  openFeedback,
});

/** The reasons as they are sent: those with a page of their own first. Null when the answer has none to choose from. */
export function reasonsAnswer(reasons: NpsReasonChoice[], pages: NpsFollowUpChoice[][]): object[] | null {
  if (!reasons.length) return null;
  const plain = reasons.filter(({ selected, subResponseReasonList }) => selected && !subResponseReasonList.length);
  return [...pages.map(pageAnswer), ...plain.map(reasonAnswer)];
}

export interface SupportTicketOption {
  key: string;
  label: string;
  selected?: boolean;
}

export const shouldRaiseSupportTicket = (options: SupportTicketOption[] = []): boolean =>
  options.some(({ key, selected }) => selected && key === 'yes');

/** How far the employer came: 4 is the first question. */
export const getCurrentStatusType = (responseType?: string): 2 | 4 =>
  responseType === 'range' || responseType === 'single_select' ? 4 : 2;

export interface ClosingLink {
  target: string;
  label: string;
  href: string;
}

export interface ClosingText {
  /** Only where a second part follows. */
  heading?: string;
  pieces: { text: string; link?: ClosingLink }[];
}

/** "Thank you||Read our guide." is a heading and a sentence; the sentence's word that is the link's target stands for it. */
export function closingTextOf(description = '', link?: ClosingLink): ClosingText {
  const [heading, sentence] = description.split('||');
  if (!sentence) return { pieces: heading ? [{ text: heading }] : [] };
  const words = sentence.replace('.', '').split(' ');
  return {
    heading,
    pieces: words.map((word) => (word === link?.target ? { text: link.label, link } : { text: word })),
  };
}
