/*
 * Builds the side menu and starts the loading behind it. The effects run even while nothing is
 * drawn, because the early return comes after all hooks. ProfileStore connects the parts: the menu
 * entries set its flags for the logout dialog and the rating sheet, and this component draws both
 * and resets the flags. Opening the menu loads the account's configuration and moves the focus
 * into the panel, and closing gives the focus back.
 */
import { useDrawerStatus } from '@react-navigation/drawer';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { LoginModel } from '@/core/session/LoginModel';
import { StorageKeys } from '@/core/session/StorageKeys';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { moveFocusTo, returnFocus } from '@/platform/focus';
import { inertRef } from '@/platform/inertRef';
import { ScrollView } from '@/platform/ScrollView';
import { NPSFeedbackPopup } from '@/screens/feedback/NPSFeedbackPopup';
import { ProfileStore } from '@/stores/drawer/ProfileStore';
import { notificationHistory } from '@/stores/notifications/notificationHistory';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { Colors } from '@/ui/theme/Colors';
import { useEver } from '@/ui/useEver';
import { useHasBeenIdle } from '@/ui/useHasBeenIdle';
import { useHasBeenSeen } from '@/ui/useHasBeenSeen';
import { useIsInFront } from '@/ui/useIsInFront';
import { AlertHelperBox } from '@/ui/widgets/AlertHelperBox';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { AccountBox } from './AccountBox';
import { DrawerMenu } from './DrawerMenu';
import { ProfileCard } from './ProfileCard';

/**
 * With version 5.1 and label v7 this gives "V 5.1 - v7", and without a label just "V 5.1".
 */
const version = () =>
  `V ${AppConstants.APP_VERSION}${AppConstants.CODEPUSH_LABEL ? ` - ${AppConstants.CODEPUSH_LABEL}` : ''}`;

/**
 * Created once outside the component, so the rating sheet gets the same object on each render.
 */
const appRating = { config: { title: 'How has been your overall experience with Zentrovia?' } };

/** The side menu of the home. */
export const Drawer = observer(() => {
  const store = useStore(ProfileStore);
  const isOpen = useDrawerStatus() === 'open';
  const isInFront = useIsInFront();
  // An id of 0 or a missing one means signed out: nothing is drawn, and the profile and
  // configuration aren't requested.
  const isSignedIn = Boolean(LoginModel.data.userId);

  const isSeen = useHasBeenSeen();
  // The dependency on isSeen ties the event to the change of that value, so ordinary redraws don't
  // log it again.
  useEffect(() => {
    if (isSeen) AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_PROFILE);
  }, [isSeen]);

  // Skipped if the profile is already there. The profile isn't a dependency, so this is checked on
  // mounting and when the sign-in changes, not whenever the profile does.
  useEffect(() => {
    if (isSignedIn && !LoginModel.data.profileInfo) void store.getDrawerData();
  }, [isSignedIn, store]);

  // Closes the logout dialog if a link opens another screen, so that it isn't still there on the way back.
  useEffect(() => {
    if (!isInFront) store.toggleShowLogoutDialog(false);
  }, [isInFront, store]);

  // After a failure, the next focus of the home or the next opening of the menu tries again.
  useEffect(() => {
    // isOpen isn't read here. It is a dependency only so that a change of the menu's state runs
    // this check again.
    if (isInFront && store.isOutdated) void store.update();
  }, [isInFront, isOpen, store]);

  // Runs at each opening, so the balance and the usage figures are requested anew every time.
  useEffect(() => {
    if (isSignedIn && isOpen) void store.getUserConfigData();
  }, [isSignedIn, isOpen, store]);

  // Runs once the dialog is confirmed. The event is logged while the account data is still in
  // place, and only then is the data cleared. Clearing the notification history may fail without
  // stopping the logout, and the empty catch avoids an unhandled rejection.
  const logout = () => {
    store.toggleShowLogoutDialog(false);
    AppAnalytics.logEvent(AnalyticsEvents.USER_LOGGEDOUT);
    StorageKeys.clearAllData();
    notificationHistory.clear().catch(() => {});
  };

  // Drawn before it is opened, so that it slides in at once, but only after the home has finished loading.
  const isDrawn = useEver(useHasBeenIdle() || isOpen);

  // Points to an empty view at the top of the panel. Its tabIndex of -1 lets code focus it while
  // the Tab key skips it.
  const panel = useRef<View>(null);
  // The returned function is the cleanup, so the focus goes back when the menu closes and also if
  // the component unmounts while open.
  useEffect(() => {
    if (!isOpen) return undefined;
    moveFocusTo(panel.current);
    return returnFocus;
  }, [isOpen]);

  // Must stay below the hooks: React needs the same hooks in the same order on each render.
  if (!isSignedIn || !isDrawn) return null;
  return (
    <View ref={inertRef(!isOpen)} style={styles.drawer}>
      <View ref={panel} tabIndex={-1} />
      <BaseViewNew storeObject={store} showHeader={false}>
        <ScrollView>
          {LoginModel.data.profileInfo && <ProfileCard profile={LoginModel.data.profileInfo} />}
          <AccountBox />
          <DrawerMenu />
          <AppTextView style={styles.version}>{version()}</AppTextView>
        </ScrollView>
        <AlertHelperBox
          isVisible={store.showLogoutDialog}
          title={AppStrings.are_you_sure_you_want_to_logout}
          onCrossClick={() => store.toggleShowLogoutDialog(false)}
          onPositiveButtonClicked={logout}
        />
      </BaseViewNew>
      {store.showRating && (
        <NPSFeedbackPopup showClose fromProfile npsData={appRating} onRequestClose={() => (store.showRating = false)} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  drawer: { flex: 1 },
  version: { fontSize: 12, textAlign: 'center', color: Colors.textLight, paddingVertical: 16 },
});
