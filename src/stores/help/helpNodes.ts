import type { RouteName } from '@/core/navigation/RouteNames';
import { Settings } from '@/settings';

/** The `action` of a node whose row expands a panel below itself. */
export const BEHAVE_ACCORDION = 'BEHAVE_ACCORDION';

export const REDIRECT = 'REDIRECT';
export const CHAT = 'CHAT';
export const OPEN_POPUP = 'OPEN_POPUP';

export const EMAIL_URL = Settings.SUPPORT_EMAIL;

/** Panel below an expanded row: a text, and a button with its action. */
export type HelpActionData = {
  /** The button's label. */
  desc: string;
  buttonUrl: 'OPEN_CLIENT';
  content: string;
} & (
  | { action: typeof REDIRECT; redirectUrl: RouteName }
  | { action: typeof CHAT; department: 'Support' }
  | { action: typeof OPEN_POPUP; popup_data: string[] }
  | { action: 'EMAIL'; emailUrl: string }
  | { action: 'WHATSAPP' | 'CALL' }
);

/** A row of the help. A branch has `children`, an article has `desc`, and a row with a panel has `action`. */
export interface HelpTreeNode {
  title: string;
  desc?: string;
  children?: HelpTreeNode[];
  action?: typeof BEHAVE_ACCORDION;
  actionData?: HelpActionData;
  /** Whether the row's panel is open. The screen that shows the row sets it. */
  show_acc?: boolean;
}

export const branch = (title: string, children: HelpTreeNode[]): HelpTreeNode => ({ title, children });

export const article = (title: string, ...paragraphs: string[]): HelpTreeNode => ({
  title,
  desc: paragraphs.join('\n\n'),
});

const panel = (title: string, actionData: HelpActionData): HelpTreeNode => ({
  title,
  action: BEHAVE_ACCORDION,
  actionData,
});

const buttonUrl = 'OPEN_CLIENT';

export const redirect = (title: string, redirectUrl: RouteName, content: string) =>
  panel(title, { desc: 'Click here', buttonUrl, action: REDIRECT, content, redirectUrl });

export const chat = (title: string) =>
  panel(title, { desc: 'Chat', buttonUrl, action: CHAT, content: 'Chat with Us', department: 'Support' });

export const chatTopics = (title: string, topics: string[]) =>
  panel(title, { desc: 'Chat', buttonUrl, action: OPEN_POPUP, content: 'Chat with Us', popup_data: topics });

export const email = (title: string, desc: string) =>
  panel(title, { desc, buttonUrl, action: 'EMAIL', content: 'We will revert within 24-48 hrs.', emailUrl: EMAIL_URL });

export const whatsapp = (title: string) =>
  panel(title, { desc: 'Whatsapp', buttonUrl, action: 'WHATSAPP', content: 'Chat with Us' });

export const call = (title: string) => panel(title, { desc: 'Call', buttonUrl, action: 'CALL', content: '' });
