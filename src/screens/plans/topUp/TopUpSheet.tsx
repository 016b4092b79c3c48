/*
 * Draws the sheet for a top-up: a stepper with price for each item, the validity note, and a
 * footer with the total and the order button. Presses and typed text change the `TopUpCount`
 * objects, and the observers redraw from their quantity, cost and error. The total and the order
 * itself come from the parent, which also decides when the sheet closes.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { inRupees, RUPEE } from '@/core/utility/amounts';
import type { TopUpCount } from '@/stores/plans/topUp';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { ErrorText } from '@/ui/widgets/ErrorText';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { SpinnerV2 } from './SpinnerV2';

interface TopUpSheetProps {
  /**
   * Owned by the parent and changed in place by the steppers, so the parent sees the same
   * quantities when it orders.
   */
  counts: TopUpCount[];
  /** The date until which the top-up is valid. */
  topUpExpiry: string;
  /**
   * Must match `counts`, as it is not added up again here. Zero means nothing is chosen and
   * disables the order button.
   */
  total: number;
  /**
   * Has to resolve after a failed order too, because `submitting` is reset only after it resolves.
   */
  onBuy: () => Promise<void>;
  /**
   * Can be called during an order, since the ways to close stay active then.
   */
  onClose: () => void;
}

/** Sheet for choosing the quantity of each top-up item. */
export const TopUpSheet = observer(function TopUpSheet(props: TopUpSheetProps) {
  const { counts, topUpExpiry, total, onBuy, onClose } = props;
  // True while an order is under way. It locks the steppers, so the quantities cannot change under
  // the order, and the button, so it is not sent twice.
  const [submitting, setSubmitting] = useState(false);
  // `error` is an empty string when the quantity is fine, so one non-empty message blocks the
  // order.
  const hasError = counts.some(({ error }) => error);
  // After a successful order the parent has already removed the sheet, so the last reset matters
  // for a failed one, where it makes the button usable again.
  const buy = async () => {
    setSubmitting(true);
    await onBuy();
    setSubmitting(false);
  };
  // The footer stands outside the scrolling part, which keeps the total and button in view with a
  // long list. The polite live region lets screen readers announce a new total without
  // interrupting.
  return (
    <BottomSheet outsideClickCallback={onClose}>
      <PageScroll style={styles.sheet}>
        <SheetHeader title="Top-Up" onClose={onClose} />
        {counts.map((count) => (
          <Item key={count.item.itemId} count={count} disabled={submitting} />
        ))}
        <AppTextView style={styles.validity}>
          The top-up benefits will be added to your current plan and will be valid till {topUpExpiry}
        </AppTextView>
      </PageScroll>
      <View style={styles.footer}>
        <AppTextView accessibilityLiveRegion="polite" style={styles.total}>
          Total Price : {inRupees(total)}
        </AppTextView>
        <ButtonV2
          type="primary"
          title="Buy Now"
          width={150}
          height={50}
          disabled={total === 0 || submitting || hasError}
          showLoader={submitting}
          onPress={() => void buy()}
        />
      </View>
    </BottomSheet>
  );
});

/**
 * Observes its own count, so a change of quantity or error redraws this item. The steppers stop at
 * `unitCountMaxLimit`, but typed text of up to six characters goes unchecked to `setUnitCount`. A
 * resulting error shows as a red border and a message below.
 */
const Item = observer(function Item({ count, disabled }: { count: TopUpCount; disabled: boolean }) {
  // The no-break space in the unit price keeps the rupee sign and the figure on one line.
  const { itemName, unitName, unitPrice, unitCountMaxLimit, pricePerUnitName } = count.item;
  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <View style={styles.name}>
          <AppTextView style={styles.itemName}>{itemName}</AppTextView>
          <AppTextView style={styles.unitPrice}>
            Price per {pricePerUnitName}: {`${RUPEE}\u00a0${unitPrice}`}
          </AppTextView>
        </View>
        <View>
          <SpinnerV2
            value={count.unitCount}
            label={`Add ${unitName}`}
            minValue={0}
            maxValue={unitCountMaxLimit}
            maxLength={6}
            disabled={disabled}
            onIncrement={() => count.increment()}
            onDecrement={() => count.decrement()}
            onValueSet={(text) => count.setUnitCount(text)}
            inputContainerStyle={count.error !== '' && styles.wrong}
          />
          <AppTextView style={styles.cost}>Price : {inRupees(count.cost)}</AppTextView>
        </View>
      </View>
      {count.error !== '' && <ErrorText errorText={count.error} />}
    </View>
  );
});

/**
 * `flexGrow: 0` on the scrolling part keeps it from stretching into spare height, so a short list
 * leaves no gap above the footer.
 */
const styles = StyleSheet.create({
  sheet: { flexGrow: 0, paddingHorizontal: 16 },
  item: { marginTop: 12, padding: 12, borderRadius: 8, backgroundColor: Colors.view_light_grey },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  name: { flex: 1, alignItems: 'flex-start', justifyContent: 'center' },
  itemName: { fontSize: 16, fontWeight: '500', color: Colors.greyText },
  unitPrice: {
    marginTop: 6,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    fontSize: 11,
    color: Colors.greyText,
    backgroundColor: Colors.white,
  },
  wrong: { borderColor: Colors.red },
  cost: { marginTop: 4, fontSize: 12, textAlign: 'center', color: Colors.greyText },
  validity: { marginTop: 12, fontSize: 12 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    paddingTop: 16,
    paddingHorizontal: 16,
  },
  total: { flex: 1, fontSize: 16, fontWeight: 'bold', color: Colors.greyText },
});
