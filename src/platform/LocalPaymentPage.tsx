/*
 * Draws a page on which the person chooses how a payment ends. It keeps no state of its own:
 * `hostedCheckout` holds the payment, tells this page about changes and receives the chosen end
 * through `endPayment`. Without a payment it draws nothing, so it can stay mounted all the time.
 */
import { useSyncExternalStore } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { hostedCheckout, type PaymentEnd } from './hostedCheckout';
import { PageOverApp } from './PageOverApp';
import { ScrollView } from './ScrollView';

/**
 * Titles by the payment's `action`. An action that isn't listed is shown as 'Payment'.
 */
const methods: Record<string, string> = {
  cardTxn: 'Card',
  upiTxn: 'UPI',
  walletTxn: 'Wallet',
  nbTxn: 'Net banking',
};

/**
 * `end` is both the argument of `endPayment` and the React key of the button, so each may stand
 * here once. 'paid' gets the filled button.
 */
const choices: [end: PaymentEnd, title: string][] = [
  ['paid', 'Pay'],
  ['failed', 'Let the payment fail'],
  ['hanging', 'Let the payment hang'],
  ['left', 'Leave without paying'],
];

/**
 * Defined outside the component because React subscribes anew whenever it gets another function.
 * What `addListener` returns is used by React to unsubscribe.
 */
const subscribe = (redraw: () => void) => hostedCheckout.addListener('payment', redraw);

/** Local stand-in for the payment vendor's page, shown over the current screen. */
export function LocalPaymentPage() {
  // `getPayment` must return the identical value until the payment changes, or React would keep
  // redrawing. The third argument serves rendering on a server, where React throws without it.
  const payment = useSyncExternalStore(subscribe, hostedCheckout.getPayment, hostedCheckout.getPayment);
  if (!payment) return null;
  return (
    <PageOverApp onClose={() => hostedCheckout.onBackPressed()}>
      <ScrollView contentContainerStyle={styles.page}>
        <Text accessibilityRole="header" style={styles.title}>
          Local payment page
        </Text>
        <Text style={styles.text}>
          {methods[payment.action] ?? 'Payment'}, order {payment.orderId}
        </Text>
        <Text style={styles.text}>No money moves here. How shall this payment end?</Text>
        <View style={styles.choices}>
          {choices.map(([end, title]) => (
            <Pressable
              key={end}
              accessibilityRole="button"
              style={[styles.choice, end === 'paid' && styles.first]}
              onPress={() => void hostedCheckout.endPayment(end)}
            >
              <Text style={[styles.choiceText, end === 'paid' && styles.firstText]}>{title}</Text>
            </Pressable>
          ))}
        </View>
      </ScrollView>
    </PageOverApp>
  );
}

/**
 * `flexGrow` centres a short page in the full height and still lets a longer one scroll.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', gap: 12, padding: 24, backgroundColor: '#f4f5f9' },
  title: { fontSize: 22, fontWeight: '700', color: '#2b3044' },
  text: { fontSize: 16, lineHeight: 23, color: '#2b3044' },
  choices: { gap: 12, marginTop: 12 },
  choice: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    padding: 10,
    borderWidth: 1,
    borderColor: '#4154af',
    borderRadius: 8,
    backgroundColor: 'white',
  },
  choiceText: { fontSize: 16, fontWeight: '500', color: '#4154af' },
  first: { backgroundColor: '#4154af' },
  firstText: { color: 'white' },
});
