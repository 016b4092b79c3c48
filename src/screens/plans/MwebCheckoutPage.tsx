import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import type { StackParams } from '@/core/navigation/routeParams';
import { AppStrings } from '@/core/strings/AppStrings';
import { WebSite } from '@/platform/WebSite';
import { checkoutPlanOf } from '@/stores/checkout/CheckoutPlan';
import { ordersInDoubt } from '@/stores/checkout/ordersInDoubt';
import { Colors } from '@/ui/theme/Colors';
import { ErrorNoData } from '@/ui/widgets/ErrorNoData';

const drawFailure = (retry: () => void) => (
  <View style={StyleSheet.absoluteFill}>
    <ErrorNoData type={ErrorNoData.NO_INTERNET_CONNECTION} showRetry onErrorRetryPress={retry} />
  </View>
);

/** The payment host's web checkout. After the payment, the web page opens a link back into the app. */
export default function MwebCheckoutPage() {
  const { mwebCheckoutUrl, ...purchase } = useRoute<RouteProp<StackParams, 'MwebCheckoutPage'>>().params;
  const plan = checkoutPlanOf(purchase);
  return (
    <View style={styles.page}>
      <WebSite
        address={mwebCheckoutUrl}
        title="Payment"
        // A link may have opened another screen above this one.
        isInFront={useIsFocused()}
        onLeave={navigation.pop}
        // The employer may have paid, even if the web page never leads back to the app.
        onProceed={() => {
          AppConstants.REFETCH_JOBPOST_HOME = true;
          if (plan) void ordersInDoubt.note(plan);
        }}
        loading={
          <ActivityIndicator
            accessibilityLabel={AppStrings.loading}
            size={80}
            color={Colors.primaryNew}
            style={styles.loading}
          />
        }
        drawFailure={drawFailure}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
