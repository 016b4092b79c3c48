/*
 * Draws the top-up card and, once its button is pressed, the sheet in which quantities are chosen
 * and ordered. The two counts live here rather than in the sheet, so they outlast closing it. The
 * sheet changes them directly, and this observer then works out the new total. Only a successful
 * order sets them back to zero.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TopUpOrder } from '@/api/endpoints/plans';
import { sumOf } from '@/core/utility/amounts';
import type { TopUpOffer } from '@/stores/plans/topUp';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { Chip } from '@/ui/widgets/Chip';
import { TopUpSheet } from './TopUpSheet';
import { useTopUpItem } from './useTopUpItem';

interface TopUpCardProps extends TopUpOffer {
  /** Rejects if no order was made. */
  onBuyNow: (counts: Omit<TopUpOrder, 'source'>) => Promise<void>;
  /** Called when the sheet is closed, perhaps during an order. */
  onCancel: () => void;
}

/** Sells additional job posts and unlocks for the current plan. */
export const TopUpCard = observer(function TopUpCard({
  topUpItems,
  cardContent,
  topUpExpiry,
  onBuyNow,
  onCancel,
}: TopUpCardProps) {
  const [sheetOpen, setSheetOpen] = useState(false);
  // The position decides the meaning: the first item is ordered as `jp_unit_count`, the second as
  // `db_unit_count`. Another order in `topUpItems` would sell the wrong item.
  const jobPosts = useTopUpItem(topUpItems[0]);
  const unlocks = useTopUpItem(topUpItems[1]);
  const counts = [jobPosts, unlocks];

  // Closing and resetting come after the `await`, so a rejected order skips both. The rejection
  // ends here, which lets the sheet wait for `buy` without handling errors.
  const buy = async () => {
    try {
      await onBuyNow({ jp_unit_count: jobPosts.unitCount, db_unit_count: unlocks.unitCount });
      setSheetOpen(false);
      for (const count of counts) count.setUnitCount(0);
    } catch {
      // No order: `onBuyNow` has shown a toast, or the employer has left the sheet. The quantities stay as they are.
    }
  };
  // Leaves the quantities alone, so they reappear when the sheet is opened again.
  const close = () => {
    onCancel();
    setSheetOpen(false);
  };

  // The sheet is mounted only while open, so its own submitting state starts afresh each time.
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <AppTextView accessibilityRole="header" style={styles.title}>
          TOP-UPS
        </AppTextView>
        <Chip text="New" width={40} color={Colors.deepGreen} />
      </View>
      <AppTextView style={styles.content}>{cardContent}</AppTextView>
      <ButtonV2 type="primary" title="Top-up Now" width="100%" height={38} onPress={() => setSheetOpen(true)} />
      {sheetOpen && (
        <TopUpSheet
          counts={counts}
          topUpExpiry={topUpExpiry}
          total={sumOf(...counts.map(({ cost }) => cost))}
          onBuy={buy}
          onClose={close}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: '90%',
    marginBottom: 16,
    padding: 14,
    borderRadius: 8,
    backgroundColor: Colors.white,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.2)',
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { fontSize: 18, fontWeight: '500', color: Colors.greyText },
  content: { marginTop: 4, marginBottom: 12, fontSize: 12 },
});
