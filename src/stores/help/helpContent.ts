import { storageKeys } from '@/core/session/keys';
import { AppStrings } from '@/core/strings/AppStrings';
import { storage } from '@/platform/storage';
import { buildFaq } from './faq';
import { call, chatTopics, email, type HelpTreeNode, whatsapp } from './helpNodes';
import { refundPolicy, termsAndConditions } from './policies';

export { BEHAVE_ACCORDION, CHAT, EMAIL_URL, OPEN_POPUP, REDIRECT } from './helpNodes';
export type { HelpActionData, HelpTreeNode } from './helpNodes';

/** Names of the tiles on the help's first page. */
export const TAB_NAMES = {
  FAQ: 'FAQ',
  CHAT: 'Chat',
  REFUND_POLICY: 'Refund policy',
  TERMS_AND_CONDITION: 'Terms and Conditions',
} as const;

export interface HelpText {
  title: string;
  desc: string;
}

export interface HelpContent {
  termsandconditions: HelpText;
  refundpolicy: HelpText;
  faq: HelpTreeNode[];
  contactus: HelpTreeNode[];
}

/** Translated titles of the ways to reach the support desk. */
export interface ContactTitles {
  whatsapp: string;
  email: string;
  chat: string;
}

/** Returns a new copy on each call, because callers remove nodes and mark rows as open. */
export const buildHelpContent = (titles: ContactTitles): HelpContent => ({
  termsandconditions: { title: 'Terms And Conditions', desc: termsAndConditions },
  refundpolicy: { title: 'Refund Policy', desc: refundPolicy },
  faq: buildFaq(),
  contactus: [
    whatsapp(titles.whatsapp),
    email(titles.email, 'Email'),
    call('Call'),
    chatTopics(titles.chat, [
      'My job post is rejected',
      'My job post is under review',
      'Issues with candidates',
      'I get too few calls',
      'The calls are not relevant',
      'Money deducted from my wallet',
      'Others',
    ]),
  ],
});

/** The content in the stored language. Undefined if the language can't be read. */
export async function loadData(): Promise<HelpContent | undefined> {
  try {
    const language = await storage.get(storageKeys.SELECTED_LANGUAGE);
    if (language) await AppStrings.setLanguage(language);
  } catch {
    return undefined;
  }
  const { whatsapp, email, chat } = AppStrings;
  return buildHelpContent({ whatsapp, email, chat });
}
