/*
 * Draws one day of wallet transactions as a card: the date as its header, then a row for each
 * transaction. The wording, the amount and its direction come from transactionTexts, so the row
 * itself only decides which of the parts to show and how to colour them.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WalletTransaction } from '@/api/endpoints/payments';
import { DateTimeUtility } from '@/core/utility/DateTimeUtility';
import { openUrl } from '@/core/utility/outsideApps';
import type { TransactionDateGroup } from '@/stores/checkout/MyTransactionsStore';
import { transactionTexts } from '@/stores/checkout/transactionTexts';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ShadowCard } from '@/ui/widgets/ShadowCard';

function Row({ transaction }: { transaction: WalletTransaction }) {
  // An empty jobTitle or description leaves its element out, so the gap between lines is not
  // doubled. The invoice link likewise needs an address to open. Where isTaken is false the amount
  // gets the green credit style; otherwise it keeps the normal text colour. The time is shown
  // without a date, because the card's header already gives the day.
  const { label, jobTitle, description, invoice, amount, isTaken } = transactionTexts(transaction);
  return (
    <View style={styles.row}>
      <View style={styles.words}>
        <AppTextView style={styles.label}>
          {label}
          {jobTitle !== '' && <AppTextView style={styles.job}> {jobTitle}</AppTextView>}
        </AppTextView>
        {description !== '' && <AppTextView>{description}</AppTextView>}
        {invoice && (
          <AppTextView accessibilityRole="link" style={styles.invoice} onPress={() => openUrl(invoice)}>
            (invoice)
          </AppTextView>
        )}
        <AppTextView style={styles.time}>
          {DateTimeUtility.convertDateToDateFormat(transaction.transaction_date, 'hh:mm a')}
        </AppTextView>
      </View>
      <AppTextView style={[styles.amount, !isTaken && styles.credit]}>{amount}</AppTextView>
    </View>
  );
}

/** The wallet's transactions of one day. */
export const MyTransactionItem = memo(function MyTransactionItem({ item }: { item: TransactionDateGroup }) {
  // The memo around this component compares item by reference. A group therefore has to be
  // replaced, not changed in place, for its card to be drawn again. The rows use their index as
  // key, which suffices because Row holds no state that could end up with the wrong transaction.
  return (
    <ShadowCard style={styles.card}>
      <AppTextView accessibilityRole="header" style={styles.date}>
        {item.date}
      </AppTextView>
      {item.dateArray.map((transaction, index) => (
        <Row key={index} transaction={transaction} />
      ))}
    </ShadowCard>
  );
});

/**
 * The words take the remaining width and the amount may not shrink, so a long description wraps
 * instead of squeezing the amount.
 */
const styles = StyleSheet.create({
  card: { gap: 12, marginHorizontal: 10, marginTop: 10, padding: 14, borderRadius: 4, backgroundColor: Colors.white },
  date: { fontSize: 13, color: Colors.textLight },
  row: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 3 },
  label: { fontSize: 15, fontWeight: 'bold', color: Colors.text_dark },
  job: { color: Colors.primary },
  invoice: { alignSelf: 'flex-start', paddingVertical: 6, color: Colors.primary },
  time: { fontSize: 12, color: Colors.textLight },
  amount: { flexShrink: 0, fontSize: 15, color: Colors.text_dark },
  credit: { color: Colors.txt_green },
});
