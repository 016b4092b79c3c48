import type { FollowUpReason, NpsReason, NpsResponseOption } from '@/api/endpoints/feedback';

/** A reason for the chosen score, shown as a checkbox. */
export interface NpsReasonChoice {
  key: string;
  label: string;
  selected: boolean;
  /** Follow-up reasons, asked on a separate page if this reason is ticked. */
  subResponseReasonList: FollowUpReason[];
  onClickOverride: unknown;
  subresponseReasonQuestion?: string;
  subresponseClickActivity?: string;
  childResponseReasonQuestion?: string;
  childResponseClickActivity?: string;
  openFeedback: string;
}

/** A checkbox on the follow-up page of `parentReason`. */
export interface NpsFollowUpChoice {
  key: string;
  label: string;
  selected: boolean;
  parentReason: string;
  responseReasonQuestion?: string;
  childResponseReasonList: unknown;
  openFeedback: string | null;
}

/** Whether this is the reason that the employer writes in their own words. */
export const isOther = ({ key }: { key: string }): boolean => key === 'Other' || key === 'Others';

/** Moves "Other" to the end, and drops duplicates of it. */
const withOtherLast = <Choice extends { key: string }>(choices: Choice[]): Choice[] => [
  ...choices.filter((choice) => !isOther(choice)),
  ...choices.filter(isOther).slice(0, 1),
];

export const reasonChoicesOf = ({
  response_reason_list = [],
  response_reason_question,
  response_click_activity,
}: NpsResponseOption): NpsReasonChoice[] =>
  withOtherLast(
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

/** One follow-up page for each ticked reason that has follow-up reasons. */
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

/** The reasons in the format of the service, those with a follow-up page first. Null if there were none to choose. */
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

/** Progress code for the service: 4 on the first question, 2 on later pages. */
export const getCurrentStatusType = (responseType?: string): 2 | 4 =>
  responseType === 'range' || responseType === 'single_select' ? 4 : 2;

export interface ClosingLink {
  target: string;
  label: string;
  href: string;
}

export interface ClosingText {
  heading?: string;
  pieces: { text: string; link?: ClosingLink }[];
}

/**
 * Splits a text such as "Thank you||Read our guide." into its heading and a sentence. The word that equals the link's
 * `target`, here "guide", becomes the link.
 */
export function closingTextOf(description = '', link?: ClosingLink): ClosingText {
  const [heading, sentence] = description.split('||');
  if (!sentence) return { pieces: heading ? [{ text: heading }] : [] };
  const words = sentence.replace('.', '').split(' ');
  return {
    heading,
    pieces: words.map((word) => (word === link?.target ? { text: link.label, link } : { text: word })),
  };
}
