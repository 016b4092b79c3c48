/*
 * Draws one level of help rows and decides what a tap does. A row with an action opens its panel
 * in place, and the panel's button hands actionData to actOn. Other rows close the panels, log an
 * event and push HelpNSupportLayout, which shows either another HelpTree or an article. The open
 * state is the show_acc flag on the nodes themselves, which this component writes and Row reads.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { UserConfig } from '@/core/session/UserConfig';
import { getStore } from '@/core/stores/useStore';
import { actOn } from '@/stores/help/helpActions';
import type { HelpActionData, HelpTreeNode } from '@/stores/help/helpContent';
import { SupportChatStore } from '@/stores/help/SupportChatStore';
import { Ionicons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppButton } from '@/ui/widgets/AppButton';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ContactUs } from '@/ui/widgets/ContactUs';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { Touchable } from '@/ui/widgets/Touchable';
import { ChatCategoriesPopup } from './ChatCategoriesPopup';

interface HelpTreeProps {
  /**
   * These objects are changed in place: a tap writes show_acc on them.
   */
  nodes: HelpTreeNode[];
  /** Adds the contacts of the support desk below the rows. Set for the first level. */
  isTop: boolean;
  /**
   * Goes to the next page unchanged, so the pages below a row log under the same category.
   */
  category: string;
  userConfig?: UserConfig;
}

/** The rows of one level. A tap expands a panel, or opens the next level or an article. */
export function HelpTree({ nodes, isTop, category, userConfig }: HelpTreeProps) {
  // Topics for the chat popup. The setter is handed to actOn, and the popup shows as long as this
  // is not undefined; closing it sets undefined again.
  const [topics, setTopics] = useState<string[]>();

  /** Opens a row's panel and closes all others. Without a row, all are closed. */
  const openPanel = (opened?: HelpTreeNode) => {
    // One comparison serves both uses. For rows A, B and C, opening B assigns false, true, false;
    // without an argument no node equals undefined, so the three become false. A second tap on B
    // assigns true again and leaves it open.
    for (const node of nodes) node.show_acc = node === opened;
  };
  const open = (node: HelpTreeNode) => {
    // The panel opens on this page, so nothing is pushed and no event is logged here.
    if (node.action) return openPanel(node);
    // Closes the panels first, so that none is still open when the user comes back from the next
    // page.
    openPanel();
    // The FAQ category has a click event of its own; for the others the category itself is the
    // event name.
    const event = category === AnalyticsEvents.FAQ ? AnalyticsEvents.CLICK_ON_FAQ : category;
    AppAnalytics.logEvent(event, { title: node.title });
    // HelpNSupportLayout tells the two shapes apart by whether data is an array. A row with
    // children passes the array and its title; a row without them passes itself, with 'Learn More'
    // as the page title and its own title as the heading.
    const page = node.children
      ? { data: node.children, title: node.title }
      : { data: node, title: 'Learn More', headerTitle: node.title };
    navigation.push(RouteNames.HelpNSupportLayout, { ...page, analyticsCategory: category, userConfig });
  };

  return (
    <>
      <PageScroll contentContainerStyle={styles.page}>
        {nodes.map((node) => (
          <Row
            key={node.title}
            node={node}
            onPress={() => open(node)}
            onAct={(data) => actOn(data, category, setTopics)}
          />
        ))}
        {isTop && <ContactUs source="FAQ" />}
      </PageScroll>
      {topics && (
        <ChatCategoriesPopup
          data={topics}
          onClick={() => getStore(SupportChatStore).launchSupportChat()}
          onRequestClose={() => setTopics(undefined)}
        />
      )}
    </>
  );
}

interface RowProps {
  node: HelpTreeNode;
  onPress: () => void;
  onAct: (data: HelpActionData) => void;
}

/**
 * Being an observer, it can follow show_acc by itself, while HelpTree, which is not one, doesn't
 * track the flag.
 */
const Row = observer(function Row({ node, onPress, onAct }: RowProps) {
  // A panel needs both the flag and actionData. If its content is '', just the button is drawn.
  const { title, children, action, actionData, show_acc: isOpen = false } = node;
  return (
    <View style={styles.box}>
      <Touchable label={title} expanded={action && isOpen} style={styles.row} onPress={onPress}>
        <AppTextView style={styles.title}>{title}</AppTextView>
        {(children || action) && (
          <Ionicons name={isOpen ? 'chevron-down' : 'chevron-forward'} size={20} color={Colors.text} />
        )}
      </Touchable>
      {isOpen && actionData && (
        <View style={styles.panel}>
          {actionData.content !== '' && <AppTextView style={styles.text}>{actionData.content}</AppTextView>}
          <AppButton
            title={actionData.desc}
            side="flex-start"
            uppercase={false}
            marginTop={12}
            height={44}
            onPress={() => onAct(actionData)}
          />
        </View>
      )}
    </View>
  );
});

/**
 * The title takes the free width, which keeps the arrows lined up at the right edge however long
 * the text is.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 16 },
  box: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.borderGrey },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  title: { flex: 1, fontSize: 16, lineHeight: 22, color: Colors.text_dark },
  panel: { paddingHorizontal: 16, paddingBottom: 16 },
  text: { fontSize: 15, lineHeight: 21 },
});
