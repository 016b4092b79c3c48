import type { UserConfig } from '@/core/session/UserConfig';
import type { HelpText, HelpTreeNode } from './helpContent';

/** Parameters of a help page, which shows either a list of rows or a text. */
export interface HelpPageParams {
  data?: HelpTreeNode[] | HelpTreeNode | HelpText;
  title?: string;
  /** Heading of the text, in place of its own title. */
  headerTitle?: string;
  /** The part of the help that the page belongs to, for the events. */
  analyticsCategory?: string;
  /** Decides whether the page offers a chat: only paying employers get one. */
  userConfig?: UserConfig;
}

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    HelpNSupportLayout: HelpPageParams | undefined;
    FaqSearch: Pick<HelpPageParams, 'userConfig'> | undefined;
  }
}
