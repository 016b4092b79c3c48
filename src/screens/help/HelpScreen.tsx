/*
 * Lists two ways to reach support, a ticket screen and a WhatsApp message, and runs the tapped
 * entry's own open function. Back goes through one function for both the header button and the
 * back key, and the showHome parameter decides where it leads.
 */
import { useCallback } from 'react';
import { flag } from '@/core/describe';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { type ParamsOf, useRouteParams } from '@/core/navigation/useRouteParams';
import { useBackKey } from '@/core/navigation/useBackKey';
import { useStore } from '@/core/stores/useStore';
import { sendMessageToSupport } from '@/core/utility/outsideApps';
import { HelpScreenStore } from '@/stores/help/HelpScreenStore';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { FontAwesome } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { RowHelpItem } from './RowHelpItem';

/** `showHome`: the back button leads to the home, because there is no earlier screen. */
const helpScreenParams = { showHome: flag };

/**
 * Adds this screen to the app's route parameters by declaration merging. The type is derived from
 * helpScreenParams, so a parameter added there is known here too.
 */
declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    /**
     * The undefined lets the screen be opened without parameters.
     */
    HelpScreen: ParamsOf<typeof helpScreenParams> | undefined;
  }
}

const ICON = { size: 22, color: Colors.primary };

/**
 * Built once when the module loads, so it can't depend on props or state. The titles also serve as
 * React keys and must stay distinct.
 */
const items = [
  {
    title: 'Submit Tickets',
    icon: <FontAwesome name="envelope" {...ICON} />,
    open: () => navigation.navigate(RouteNames.RaisedTicketScreen),
  },
  {
    title: 'Message us on WhatsApp',
    icon: <FontAwesome name="whatsapp" {...ICON} />,
    open: () => void sendMessageToSupport(),
  },
];

/** The older help page, which links can still open. */
export default function HelpScreen() {
  const { showHome = false } = useRouteParams(helpScreenParams);
  const store = useStore(HelpScreenStore);
  // With showHome there is no page to pop, so the home is opened by a reset instead.
  const leave = useCallback(() => {
    if (showHome) void navigation.navigateAndReset(RouteNames.HomeNew);
    else navigation.pop();
  }, [showHome]);
  useBackKey(leave);
  return (
    <BaseViewNew storeObject={store} title="Help" isLogOutVisible={false} onBackPress={leave}>
      {items.map((item) => (
        <RowHelpItem key={item.title} item={item} onClick={({ open }) => open()} />
      ))}
    </BaseViewNew>
  );
}
