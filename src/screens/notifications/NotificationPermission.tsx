/*
 * Shows a bottom sheet with reasons to allow notifications and requests the permission when its
 * button is pressed. A check on mount finds out whether the permission is blocked, which changes
 * only the heading. The press logs an event, waits for the request, sets the expiry for requests
 * and then tells the parent to close the sheet. The parent's page name goes along with both events
 * and the request.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import {
  checkIfNotificationsPermissionBlocked,
  requestNotificationsPermission,
  setNotificationsRequestExpiry,
} from '@/core/notifications/permission';
import { ScrollView } from '@/platform/ScrollView';
import { useProductText } from '@/ui/language/LanguageAndContentContext';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';

const events = FeatureAnalyticsEvents.notifications_permission;

/**
 * These are translated when drawn, because `productText` comes from a hook and exists only inside
 * the component. Each text is also the React key of its row, so no two may be the same.
 */
const REASONS = ['Job post status', 'New candidate applications', 'Exclusive discounts and offers'];

/**
 * The sheet keeps no open state of its own, so the parent has to stop rendering it when `onClose`
 * is called.
 */
interface NotificationPermissionProps {
  onClose: () => void;
  /** Name of the screen that shows the sheet, for the events. */
  pageName: string;
}

/** Explains the use of notifications before the system asks for permission. Only its button closes the sheet. */
export function NotificationPermission({ onClose, pageName }: NotificationPermissionProps) {
  const productText = useProductText();
  // Until the check answers, the sheet counts as not blocked: it opens with 'Get notified!' and
  // may switch to "Don't miss out!" a moment later.
  const [isBlocked, setIsBlocked] = useState(false);

  // The empty dependency list means one check for each mount, so the heading doesn't follow
  // changes made while the sheet is open.
  useEffect(() => {
    void checkIfNotificationsPermissionBlocked().then(setIsBlocked);
  }, []);

  // The expiry and the closing wait until the request has settled. Its result isn't read, so the
  // sheet closes whatever answer the request resolves with.
  const allow = async () => {
    AppAnalytics.logEvent(events.clicked_on_allow_notifications, { page: pageName });
    await requestNotificationsPermission(pageName);
    setNotificationsRequestExpiry();
    onClose();
  };

  return (
    <BottomSheet
      mountingEvent={events.notifications_permission_sheet_shown}
      mountingEventAttributes={{ page: pageName }}
      style={styles.sheet}
    >
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <Image source={require('@/Assets/Images/notif-creative.png')} resizeMode="contain" style={styles.picture} />
        <AppTextView accessibilityRole="header" style={styles.heading}>
          {productText(isBlocked ? "Don't miss out!" : 'Get notified!')}
        </AppTextView>
        <AppTextView style={styles.text}>
          {productText('Allow notifications and relax! We will inform you about')}
        </AppTextView>
        <View style={styles.reasons}>
          {REASONS.map((reason) => (
            <View key={reason} style={styles.reason}>
              <Image source={require('@/Assets/Images/green-check.png')} style={styles.check} />
              <AppTextView style={styles.text}>{productText(reason)}</AppTextView>
            </View>
          ))}
        </View>
      </ScrollView>
      <ButtonV2 type="primary" title={productText('Allow notifications')} onPress={() => void allow()} />
    </BottomSheet>
  );
}

/**
 * `flexGrow: 0` keeps the scroll area from stretching over free space, so the button follows right
 * below the content.
 */
const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: 20 },
  scroll: { alignSelf: 'stretch', flexGrow: 0 },
  content: { alignItems: 'center', gap: 12, paddingHorizontal: 20 },
  picture: { width: 200, height: 150 },
  heading: { fontSize: 22, fontWeight: '700', textAlign: 'center', color: Colors.primaryNew },
  text: { fontSize: 15, lineHeight: 21, color: Colors.greyNew },
  reasons: { alignSelf: 'stretch', gap: 12, paddingHorizontal: 12, paddingTop: 4 },
  reason: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  check: { width: 20, height: 20 },
});
