/*
 * Shows the notifications held by a store, or a prompt for permission while the store asks for
 * one. The list, the error and the permission flag all live in the store, and the screen redraws
 * as they change. Loading starts on mount and again when the app comes back to the front. A press
 * on a row is logged and then handed to the store.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { requestNotificationsPermission } from '@/core/notifications/permission';
import { useStore } from '@/core/stores/useStore';
import { FlatList } from '@/platform/FlatList';
import {
  type NotificationHistoryItem,
  NotificationHistoryStore,
} from '@/stores/notifications/NotificationHistoryStore';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { useProductText } from '@/ui/language/LanguageAndContentContext';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { Touchable } from '@/ui/widgets/Touchable';

/**
 * `is_open` is compared as text, so only the string 'false' gives the unread background. The time
 * is shortened by replacing the first 'hours': '5 hours ago' becomes '5 hrs ago', while '1 hour
 * ago' stays as it is.
 */
function Row({ item, onPress }: { item: NotificationHistoryItem; onPress: () => void }) {
  return (
    <Touchable style={[styles.row, item.is_open === 'false' && styles.unread]} onPress={onPress}>
      <View style={styles.message}>
        <AppTextView style={styles.title}>{item.title}</AppTextView>
        <AppTextView style={styles.body}>{item.body}</AppTextView>
      </View>
      <AppTextView style={styles.time}>{item.formattedTime.replace('hours', 'hrs')}</AppTextView>
    </Touchable>
  );
}

/**
 * `onAnswer` is passed on to the permission request. The screen uses it to load the notifications
 * again, after which a granted permission makes the prompt go away.
 */
function PermissionPrompt({ onAnswer }: { onAnswer: () => void }) {
  const productText = useProductText();
  return (
    <View style={styles.prompt}>
      <AppTextView style={styles.promptText}>
        {productText('Once you give permission, new notifications will show up here.')}
      </AppTextView>
      <ButtonV2
        type="primary"
        title={productText('Allow notifications')}
        onPress={() => void requestNotificationsPermission('notification_history', onAnswer)}
      />
    </View>
  );
}

const NotificationHistory = observer(function NotificationHistory() {
  const store = useStore(NotificationHistoryStore);
  const productText = useProductText();

  useEffect(() => {
    // The reset has to come first, since a reset after the call could undo what the load had
    // already set.
    const load = () => {
      store.reset();
      void store.getNotifications();
    };
    AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_NOTIF_HISTORY);
    load();
    // A plain variable is enough here, since a change of it needs no redraw. Going from 'active'
    // to 'background' only records the state; going from 'background' to 'active' loads again.
    let previous = AppState.currentState;
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active' && (previous === 'inactive' || previous === 'background')) load();
      previous = state;
    });
    // Without the removal, the listener would go on loading after the screen is gone.
    return () => listener.remove();
  }, [store]);

  // The event is logged first, so a press counts even if the message can't be opened. `index` is
  // the position in `store.data`, which the list shows in its own order.
  const open = (item: NotificationHistoryItem, index: number) => {
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_NOTIF_HISTORY_ITEM);
    store.handleNotifClick(item, index);
  };

  return (
    <BaseViewNew storeObject={store} title={productText('Notifications')}>
      {store.shouldRequestNotificationPermission ? (
        <PermissionPrompt onAnswer={() => void store.getNotifications()} />
      ) : (
        <FlatList
          // The frame shows errors in the space below, so the list must be empty then.
          data={store.showErrorValue ? [] : store.data}
          keyExtractor={(_, index) => String(index)}
          contentContainerStyle={column}
          renderItem={({ item, index }) => <Row item={item} onPress={() => open(item, index)} />}
        />
      )}
    </BaseViewNew>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    padding: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.borderGrey,
    backgroundColor: Colors.white,
  },
  unread: { backgroundColor: Colors.lightBrandBlue },
  message: { flex: 1, gap: 4 },
  title: { fontSize: 15, fontWeight: '700', color: Colors.text_dark },
  body: { fontSize: 13, lineHeight: 18 },
  time: { fontSize: 12, lineHeight: 20, color: Colors.textLight },
  prompt: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, paddingHorizontal: 20 },
  promptText: { fontSize: 16, lineHeight: 23, textAlign: 'center' },
});

export default NotificationHistory;
