/*
 * Draws one help page, whose kind depends on the route's data: an array becomes a HelpTree, and a
 * single node becomes an article. HelpTree pushes this same route for a deeper level, so the
 * levels stack up and going back removes one page. The header's back button and the back key share
 * one function, which closes the open panels before the page is popped.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { StackParams } from '@/core/navigation/routeParams';
import { useBackKey } from '@/core/navigation/useBackKey';
import { getStore, useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { type HelpTreeNode, TAB_NAMES } from '@/stores/help/helpContent';
import { HelpNSupportStore } from '@/stores/help/HelpNSupportStore';
import '@/stores/help/routeParams';
import { SupportChatStore } from '@/stores/help/SupportChatStore';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { Ionicons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { Touchable } from '@/ui/widgets/Touchable';
import { HelpNSupportDesc } from './HelpNSupportDesc';
import { HelpTree } from './HelpTree';

/**
 * The open state sits on the nodes, not in a component, so it would outlast the page if it were
 * not cleared here. Just the given level is covered, not the children below it.
 */
const closePanels = (nodes: HelpTreeNode[]) => nodes.forEach((node) => (node.show_acc = false));

/** A page of the help: the rows of one level of the tree, or a text. */
export default function HelpNSupportLayout() {
  const { params = {} } = useRoute<RouteProp<StackParams, 'HelpNSupportLayout'>>();
  // The category falls back to the FAQ one. For an article without a headerTitle, the node's own
  // title is used further down.
  const { data, title, headerTitle, analyticsCategory = TAB_NAMES.FAQ, userConfig } = params;
  const store = useStore(HelpNSupportStore);
  // The first level is recognised by its title alone. It gets the search button and, through
  // HelpTree, the contacts.
  const isTop = title === TAB_NAMES.FAQ;

  // An article's data is a single node, so there is no list of panels to close. The callback keeps
  // its identity until data changes.
  const leave = useCallback(() => {
    if (Array.isArray(data)) closePanels(data);
    navigation.pop();
  }, [data]);
  useBackKey(leave);

  const drawSearch = () => (
    <Touchable
      label={AppStrings.search}
      style={{ padding: 10 }}
      onPress={() => navigation.push(RouteNames.FaqSearch, { userConfig })}
    >
      <Ionicons name="search" size={24} color={Colors.white} />
    </Touchable>
  );
  return (
    <BaseViewNew
      storeObject={store}
      title={title}
      isLogOutVisible={false}
      rightJsx={isTop ? drawSearch : undefined}
      onBackPress={leave}
    >
      {Array.isArray(data) ? (
        <HelpTree nodes={data} isTop={isTop} category={analyticsCategory} userConfig={userConfig} />
      ) : (
        <HelpNSupportDesc
          userConfig={userConfig}
          data={data?.desc}
          headerTitle={headerTitle || data?.title}
          onSupportClick={() => getStore(SupportChatStore).launchSupportChat()}
        />
      )}
    </BaseViewNew>
  );
}
