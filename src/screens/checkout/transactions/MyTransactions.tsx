/*
 * Lists the wallet's transactions by day beneath a balance card, with a sheet for filtering them.
 * MyTransactionsStore owns the pages, the filter and the loading state, and the components observe
 * it. The page loads when it mounts, and again on focus if AppConstants.IS_PAYMENT_DONE says that
 * a payment has been made in the meantime. Each reload clears that flag first, so one payment
 * causes one reload.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { flag, text } from '@/core/describe';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { openPricing } from '@/core/navigation/openPricing';
import { RouteNames } from '@/core/navigation/RouteNames';
import { type ParamsOf, useRouteParams } from '@/core/navigation/useRouteParams';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { MyTransactionsStore, type TransactionDateGroup } from '@/stores/checkout/MyTransactionsStore';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { PagedFlatList } from '@/ui/lists/PagedFlatList';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { FilterSheet } from '@/ui/widgets/FilterSheet';
import { ShadowCard } from '@/ui/widgets/ShadowCard';
import { Touchable } from '@/ui/widgets/Touchable';
import { MyTransactionItem } from './MyTransactionItem';

/**
 * This one description serves twice: useRouteParams reads the parameters by it, and ParamsOf
 * derives their type from it for the declaration below. A parameter added here is thus known to
 * both.
 */
const transactionsParams = { fromDeeplink: flag, showBack: flag, analyticsCategory: text };

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    /**
     * Including undefined lets callers open the page without any parameters.
     */
    MyTransactions: ParamsOf<typeof transactionsParams> | undefined;
  }
}

/** Highest balance (rupees) at which the page offers to recharge the wallet. */
const LOW_BALANCE = 200;

/**
 * Passes this page on as the source of the payment, so that the purchase can be traced back to it.
 */
const recharge = () => {
  AppAnalytics.logEvent(AnalyticsEvents.CLICK_RECHARGE_FROM_MY_TRANSACTION_FILTER);
  openPricing(AppConstants.PAYMENT_FROM_MY_TRANSACTION);
};

const ListHeader = observer(function ListHeader() {
  // The amount on the card is UserConfigurationModel.balance, whereas availableAmt decides whether
  // the card and its recharge link appear. A change to one does not carry over to the other.
  const { availableAmt, isWalletUser } = useStore(MyTransactionsStore);
  // availableAmt is a string, so '0' counts as present and shows the card, while an empty one
  // hides it. parseInt drops the fraction before the comparison: '200.75' becomes 200 and still
  // offers the recharge, '201' does not. Text without a leading number gives NaN, which fails the
  // comparison, so no recharge is offered. The column titles are shown in every case.
  return (
    <>
      {isWalletUser && !!availableAmt && (
        <ShadowCard style={styles.balance}>
          <View style={styles.words}>
            <AppTextView style={styles.label}>{AppStrings.available_balance}</AppTextView>
            <AppTextView style={styles.amount}>{UserConfigurationModel.balance}</AppTextView>
          </View>
          {parseInt(availableAmt, 10) <= LOW_BALANCE && (
            <Touchable style={styles.recharge} onPress={recharge}>
              <AppTextView style={styles.rechargeText}>{AppStrings.recharge}</AppTextView>
            </Touchable>
          )}
        </ShadowCard>
      )}
      <ShadowCard style={styles.columns}>
        <AppTextView style={styles.column}>Transaction</AppTextView>
        <AppTextView style={styles.column}>Amount</AppTextView>
      </ShadowCard>
    </>
  );
});

/**
 * Defined outside the component, so the list gets the same function on each render and has no
 * reason to redraw its rows on that account.
 */
const renderGroup = ({ item }: { item: TransactionDateGroup }) => <MyTransactionItem item={item} />;

/** The wallet's balance and transactions. */
const MyTransactions = observer(function MyTransactions() {
  const mtStore = useStore(MyTransactionsStore);
  const { fromDeeplink } = useRouteParams(transactionsParams);

  // Also serves as the retry after an error. It depends on the store alone, so its identity is
  // stable and the effects below do not run again at every render.
  const reload = useCallback(() => {
    // Cleared before loading starts. If it stayed set, every later focus would load the list
    // again.
    AppConstants.IS_PAYMENT_DONE = false;
    // Resets before loading, so the new pages do not follow the old ones.
    mtStore.resetValues();
    void mtStore.load();
  }, [mtStore]);

  // Has to stand before the focus effect. Effects run in order, so on mounting this one loads and
  // clears the flag, and the focus effect then finds nothing to do. The other way round, a flag
  // already set would start two loads.
  useEffect(() => {
    AppAnalytics.logEvent(AnalyticsEvents.LAND_MY_TRANSACTION);
    reload();
  }, [reload]);

  // useFocusEffect runs its callback again whenever the callback changes while the page has focus,
  // hence the useCallback around it.
  useFocusEffect(
    useCallback(() => {
      // A payment since the last visit has changed the balance.
      if (AppConstants.IS_PAYMENT_DONE) reload();
    }, [reload]),
  );

  // Back from a page opened by a deep link resets to the home screen, since there may be no screen
  // below to return to; otherwise it pops this page. The filter sheet is mounted only while
  // showFilter is set, so any state of its own starts afresh at each opening.
  return (
    <BaseViewNew
      storeObject={mtStore}
      title={AppStrings.my_transactions}
      onBackPress={() => (fromDeeplink ? void navigation.navigateAndReset(RouteNames.HomeNew) : navigation.pop())}
      onFilterClicked={() => {
        AppAnalytics.logEvent(AnalyticsEvents.CLICK_FILTER_FROM_MY_TRANSACTION_FILTER);
        mtStore.toggleFilter(true);
      }}
      onErrorRetryPress={reload}
    >
      <PagedFlatList
        list={mtStore.pages}
        renderItem={renderGroup}
        ListHeaderComponent={ListHeader}
        contentContainerStyle={styles.list}
      />
      {mtStore.showFilter && (
        <FilterSheet
          title="Filter"
          data={mtStore.filterData}
          onPick={(position) => void mtStore.onFilterApplied(position)}
          onReset={() => {
            AppAnalytics.logEvent(AnalyticsEvents.CLICK_MY_TRANSACTION_RESET_FILTER);
            // Resetting goes through the same call as picking. No entry of the list has position
            // -1, so it cannot be confused with a choice.
            void mtStore.onFilterApplied(-1);
          }}
          onClose={() => {
            AppAnalytics.logEvent(AnalyticsEvents.CLICK_MY_TRANSACTION_CANCEL_FILTER);
            // Closing only hides the sheet and applies nothing, so the current filter stays as it
            // is.
            mtStore.toggleFilter(false);
          }}
        />
      )}
    </BaseViewNew>
  );
});

const styles = StyleSheet.create({
  list: { paddingBottom: 12 },
  balance: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 12,
    margin: 10,
    marginBottom: 0,
    padding: 14,
    borderRadius: 4,
    backgroundColor: Colors.white,
  },
  words: { flex: 1 },
  label: { fontSize: 14 },
  amount: { fontSize: 24, fontWeight: 'bold', color: Colors.text_dark },
  recharge: { justifyContent: 'flex-end', minHeight: 44 },
  rechargeText: { fontSize: 15, textDecorationLine: 'underline', color: Colors.primary },
  columns: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    margin: 10,
    marginBottom: 0,
    padding: 14,
    borderRadius: 4,
    backgroundColor: Colors.white,
  },
  column: { fontWeight: 'bold', color: Colors.text_dark },
});

export default MyTransactions;
