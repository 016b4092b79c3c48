import type { UserConfig } from '@/core/session/UserConfig';
import type { HelpText, HelpTreeNode } from './helpContent';

/** One page of the help: a list of rows, or a text. */
export interface HelpPageParams {
  data?: HelpTreeNode[] | HelpTreeNode | HelpText;
  title?: string;
  /** Over the text, in place of its own title. */
  headerTitle?: string;
  /** In which part of the help this is, for the events. */
  analyticsCategory?: string;
  /** Who pays may chat. */
  userConfig?: UserConfig;
}

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    HelpNSupportLayout: HelpPageParams | undefined;
    FaqSearch: Pick<HelpPageParams, 'userConfig'> | undefined;
  }
}
