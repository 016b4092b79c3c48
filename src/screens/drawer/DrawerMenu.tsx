/*
 * Builds the list of menu entries and draws each as a pressable row. A press first logs the
 * entry's event and then runs its action, which also closes the menu. Rating and logout don't open
 * a screen: they set a flag in ProfileStore, and the drawer around this menu shows the matching
 * popup. The Help entry comes and goes with the state of the support chat, which the observer
 * follows.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { useStore } from '@/core/stores/useStore';
import { clickOnKey } from '@/platform/clickOnKey';
import { AppStrings } from '@/core/strings/AppStrings';
import { EventTransfer } from '@/platform/eventTransfer';
import { ProfileStore } from '@/stores/drawer/ProfileStore';
import { SupportChatStore } from '@/stores/help/SupportChatStore';
import { AntDesign, FontAwesome, MaterialCommunityIcons, SimpleLineIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

interface Entry {
  /**
   * Serves as the visible text, the accessibility label and the React key, so two entries must not
   * have the same one.
   */
  label: string;
  icon: ReactNode;
  /**
   * Logged by the shared press handler, so an entry's onPress doesn't log it again.
   */
  event: string;
  onPress: () => void;
}

/**
 * Spread into every icon, which keeps size and colour the same across the icon sets.
 */
const ICON = { size: 20, color: Colors.text };

export const DrawerMenu = observer(function DrawerMenu() {
  const store = useStore(ProfileStore);
  const supportChat = useStore(SupportChatStore);
  // Both functions are called without their object from here on, so they must not depend on
  // "this".
  const { closeDrawer, navigate } = navigation;

  // Put together on each render, so the labels and the Help entry match the current values. If the
  // chat isn't live, spreading the empty array adds nothing and leaves no gap.
  const entries: Entry[] = [
    {
      label: AppStrings.my_transactions,
      icon: <AntDesign name="wallet" {...ICON} />,
      event: AnalyticsEvents.CLICK_MY_TRANSACTION,
      onPress: () => {
        navigate(RouteNames.MyTransactions);
        closeDrawer();
      },
    },
    {
      label: AppStrings.rate_us,
      icon: <MaterialCommunityIcons name="star-outline" {...ICON} />,
      event: AnalyticsEvents.CLICK_RATE_US,
      onPress: () => {
        closeDrawer();
        // Only raises the flag. The drawer draws the sheet for it and sets it back to false when
        // the sheet asks to close.
        store.showRating = true;
      },
    },
    {
      label: AppStrings.change_language,
      icon: <FontAwesome name="language" {...ICON} />,
      event: AnalyticsEvents.CLICK_ON_CHOOSE_LANGUAGE,
      onPress: () => {
        // Tells the language screen that it was opened from this menu.
        navigate(RouteNames.LanguageSelection, { fromProfile: true });
        closeDrawer();
      },
    },
    ...(supportChat.isLive
      ? [
          {
            label: 'Help',
            icon: <SimpleLineIcons name="support" {...ICON} />,
            event: AnalyticsEvents.CLICK_ON_HELP,
            onPress: () => {
              supportChat.launchSupportChat();
              closeDrawer();
            },
          },
        ]
      : []),
    {
      label: AppStrings.share,
      icon: <AntDesign name="share-alt" {...ICON} />,
      event: AnalyticsEvents.CLICK_SHARE_APP,
      onPress: () => {
        // The menu is asked to close before the share dialog is opened.
        closeDrawer();
        EventTransfer.openShareIntent(AppConstants.SHARE_TEXT);
      },
    },
    {
      label: AppStrings.logout,
      icon: <MaterialCommunityIcons name="logout" {...ICON} />,
      event: AnalyticsEvents.CLICK_LOGOUT,
      onPress: () => {
        closeDrawer();
        // Nothing is cleared yet. The dialog asks first, and its positive button starts the actual
        // logout.
        store.toggleShowLogoutDialog(true);
      },
    },
  ];

  // clickOnKey is spread after the other props, so if it returns a prop of the same name, such as
  // onPress, its version wins.
  return entries.map(({ label, icon, event, onPress }) => (
    <Pressable
      key={label}
      accessibilityRole="menuitem"
      accessibilityLabel={label}
      style={styles.entry}
      onPress={() => {
        // Logged first, so the event is recorded even if the action then throws.
        AppAnalytics.logEvent(event);
        onPress();
      }}
      {...clickOnKey(' ')}
    >
      <View style={styles.icon}>{icon}</View>
      <AppTextView style={styles.label}>{label}</AppTextView>
    </Pressable>
  ));
});

/**
 * minHeight rather than a fixed height lets a row grow beyond 52 when a label wraps or the font is
 * enlarged.
 */
const styles = StyleSheet.create({
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.borderGrey,
  },
  icon: { width: 32 },
  label: { flex: 1, fontSize: 15 },
});
