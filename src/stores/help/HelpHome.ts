/*
 * Loads the help content for the first page and opens the right place for the tile that is tapped.
 * `load` waits for the account, then for the content, takes the chat rows out for employers who
 * are not paying, and only then publishes `content`. `openTile` reads that result, so it shows a
 * toast as long as there is no content. The Chat tile goes to the chat store that was passed in;
 * the others navigate to one layout screen with their data and the account.
 */
import { knownAccount } from '@/api/employerConfiguration';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { UserConfig } from '@/core/session/UserConfig';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { type HelpContent, type HelpTreeNode, loadData, TAB_NAMES } from './helpContent';
import type { HelpNSupportStore } from './HelpNSupportStore';
import './routeParams';
import type { SupportChatStore } from './SupportChatStore';

export type TileName = (typeof TAB_NAMES)[keyof typeof TAB_NAMES];

/** Actions offered only to employers who have paid. */
const forPayingEmployers = ['CHAT', 'WHATSAPP', 'OPEN_POPUP'];

/**
 * Filters before it descends, so a removed row takes its children with it. Branches are copied,
 * and one that loses all its rows stays with an empty list. Of the contact rows, e-mail and call
 * are left.
 */
const withoutChats = (nodes: HelpTreeNode[]): HelpTreeNode[] =>
  nodes
    .filter(({ actionData }) => !forPayingEmployers.includes(actionData?.action ?? ''))
    .map((node) => (node.children ? { ...node, children: withoutChats(node.children) } : node));

/** State of the help's first page. */
export class HelpHome {
  /** Deeply observable, because screens mark opened rows in its nodes (`show_acc`). */
  content: HelpContent | undefined = undefined;
  #userConfig: UserConfig | undefined;
  readonly #store: HelpNSupportStore;
  readonly #chat: SupportChatStore;

  constructor(store: HelpNSupportStore, chat: SupportChatStore) {
    this.#store = store;
    this.#chat = chat;
    observeFields(this);
  }

  get tiles(): TileName[] {
    // Before a live chat configuration is loaded, this gives the other three tiles, in the order
    // of `TAB_NAMES`.
    return Object.values(TAB_NAMES).filter((name) => name !== TAB_NAMES.CHAT || this.#chat.isLive);
  }

  async load(): Promise<void> {
    this.#store.setIsLoading(true);
    const userConfig = (this.#userConfig = await knownAccount());
    const content = await loadData();
    if (content && !userConfig.has_user_paid_currently) {
      // Replacing the lists in place reaches no other caller, because `loadData` builds a new tree
      // on each call.
      content.faq = withoutChats(content.faq);
      content.contactus = withoutChats(content.contactus);
    }
    this.content = content;
    this.#store.setIsLoading(false);
  }

  openTile(name: TileName): void {
    const { content } = this;
    if (!content) return showToast('Something went wrong, please try again later');
    switch (name) {
      case TAB_NAMES.FAQ:
        this.#open(name, content.faq, AnalyticsEvents.FAQ);
        return AppAnalytics.logEvent(AnalyticsEvents.FAQ_LANDING_SCREEN);
      case TAB_NAMES.CHAT:
        this.#chat.launchSupportChat();
        return AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_HELP_MENU);
      // The refund policy and the terms both end here and log the same events.
      default:
        this.#open(
          name,
          name === TAB_NAMES.REFUND_POLICY ? content.refundpolicy : content.termsandconditions,
          AnalyticsEvents.CONTACTUS,
        );
        AppAnalytics.logEvent(AnalyticsEvents.CONTACTUS_LANDING);
    }
  }

  #open(title: TileName, data: HelpTreeNode[] | HelpContent['refundpolicy'], analyticsCategory: string): void {
    const userConfig = this.#userConfig;
    navigation.navigate(RouteNames.HelpNSupportLayout, { data, title, analyticsCategory, userConfig });
  }
}
