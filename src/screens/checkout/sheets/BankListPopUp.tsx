/*
 * Shows a scrolling list of payment methods and hands the tapped one to the caller. Wallets and
 * banks go through the same component; title and data are what tells them apart. It keeps no
 * selection and doesn't close itself, so the caller decides both what a tap pays for and when the
 * sheet goes away.
 */
import { StyleSheet } from 'react-native';
import type { PaymentMethodItem } from '@/api/endpoints/payments';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FlatList } from '@/platform/FlatList';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { SheetWindow } from '@/ui/widgets/SheetWindow';
import { Touchable } from '@/ui/widgets/Touchable';

interface BankListPopUpProps {
  title?: string;
  /**
   * Rows appear in this order. payment_method is the list key, so it has to be unique within the
   * data.
   */
  data: PaymentMethodItem[];
  order_id: string | null;
  /**
   * Gets the whole item, since the row shows the description while payment_method is what
   * identifies it.
   */
  onItemClicked: (item: PaymentMethodItem) => void;
  onRequestClose: () => void;
}

/** The sheet with all wallets or all banks. A tap on one starts the payment. */
export function BankListPopUp({
  title = 'Bank List',
  data,
  order_id,
  onItemClicked,
  onRequestClose,
}: BankListPopUpProps) {
  // Logged once per opening, with the order id known at that moment, which may be null.
  useOnMount(() => AppAnalytics.logEvent(AnalyticsEvents.BANK_LIST_POPUP_SHOWN_FOR_NET_BANKING, { order_id }));
  // Only the header's close button logs this event. The window's onClose calls onRequestClose
  // directly.
  const close = () => {
    AppAnalytics.logEvent(AnalyticsEvents.CLICKED_ON_CLOSE_CTA_ON_BANK_LIST_POPUP_FOR_NET_BANKING, { order_id });
    onRequestClose();
  };
  return (
    <SheetWindow panelStyle={styles.panel} onClose={onRequestClose}>
      <SheetHeader title={title} onClose={close} />
      <FlatList
        data={data}
        keyExtractor={({ payment_method }) => payment_method}
        renderItem={({ item }) => (
          <Touchable style={styles.row} onPress={() => onItemClicked(item)}>
            <AppTextView style={styles.name}>{item.description}</AppTextView>
          </Touchable>
        )}
      />
    </SheetWindow>
  );
}

/**
 * The fixed share of the height gives the list a limit to scroll within, however many rows there
 * are. minHeight keeps a row with a short name tall enough to tap.
 */
const styles = StyleSheet.create({
  panel: { height: '70%', paddingHorizontal: 16, paddingTop: 4 },
  row: {
    justifyContent: 'center',
    minHeight: 48,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.borderGrey,
  },
  name: { fontSize: 16, color: Colors.text_dark },
});
