/*
 * Draws the hiring analytics page, whose parts share one `AnalyticsStore`. The selectors show the
 * current filters and only ask the store to open a popup; `Sheets` observes the store's flags and
 * mounts the popup in question. Data is requested on mount and by the retry after an error, and
 * `catchUp` is called while the page is in front with the calendar closed.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useStore } from '@/core/stores/useStore';
import { DateTimeUtility } from '@/core/utility/DateTimeUtility';
import { onForeground } from '@/platform/foreground';
import { AnalyticsStore } from '@/stores/analytics/AnalyticsStore';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { useIsInFront } from '@/ui/useIsInFront';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { Skeleton } from '@/ui/widgets/Skeleton';
import { Touchable } from '@/ui/widgets/Touchable';
import { CalendarPopup } from './CalendarPopup';
import { JobFilterPopup } from './JobFilterPopup';
import { Performance } from './Performance';

const TITLE_LENGTH = 20;
/**
 * A title of 20 characters stays whole, while one of 21 becomes its first 20 and three dots. An
 * empty title stays empty, so that `Selectors` can fall back to "All Jobs".
 */
const shortTitle = (title: string) => (title.length > TITLE_LENGTH ? `${title.slice(0, TITLE_LENGTH)}...` : title);

/** Formats a date such as "05 Mar 26", with non-breaking spaces. */
const dayText = (day: string) =>
  (DateTimeUtility.convertDateToDateFormat(day, 'DD MMM ') + day.slice(2, 4)).replaceAll(' ', '\u00a0');

/**
 * Only `text` is drawn. The `label` reaches the Touchable joined with it, as in "Dates: 05 Mar 26
 * - 07 Mar 26".
 */
const Selector = ({ label, text, onPress }: { label: string; text: string; onPress: () => void }) => (
  <Touchable label={`${label}: ${text}`} style={styles.selector} onPress={onPress}>
    <AppTextView style={styles.selected}>{text}</AppTextView>
    <MaterialCommunityIcons name="chevron-down" size={20} color={Colors.text} />
  </Touchable>
);

/**
 * Without an end date the start stands for both, so a single day reads "05 Mar 26 - 05 Mar 26".
 * `dayText` cuts the year out by position, so the store's dates must begin with four digits of the
 * year: "2026-03-05" gives "26".
 */
const Selectors = observer(function Selectors() {
  const store = useStore(AnalyticsStore);
  const { job_post_name, start_date, end_date } = store.performanceParam;
  return (
    <View style={styles.selectors}>
      <Selector
        label="Job post"
        text={shortTitle(job_post_name) || 'All Jobs'}
        onPress={() => {
          store.jobFilterPopup = true;
        }}
      />
      <Selector
        label="Dates"
        text={`${dayText(start_date)} - ${dayText(end_date || start_date)}`}
        onPress={() => store.openDates()}
      />
    </View>
  );
});

/**
 * Fields of `performanceData` with their captions, in the order shown. `as const` keeps the names
 * as literal types, so the lookup in `Figures` isn't made with a mere `string`.
 */
const figures = [
  ['totalJobLive', 'Total Jobs Live'],
  ['views_count', 'Job Views'],
  ['calls_count', 'Total Calls Connected'],
  ['unlock_count', 'Total Unlocks'],
  ['interview_count', 'Interview Scheduled'],
  ['hired_count', 'Hiring Completed'],
] as const;

/**
 * While the status loads, skeletons replace the captions as well as the values, and `aria-busy`
 * tells assistive technology that the content is about to change.
 */
const Figures = observer(function Figures() {
  const { performanceData, statusLoading } = useStore(AnalyticsStore);
  return (
    <View aria-busy={statusLoading} style={styles.figures}>
      {figures.map(([name, label]) => (
        <View key={name} style={styles.place}>
          <View style={styles.figure}>
            {statusLoading ? (
              <>
                <Skeleton width={40} height={22} />
                <Skeleton width={70} height={14} />
              </>
            ) : (
              <>
                <AppTextView style={styles.value}>{performanceData[name]}</AppTextView>
                <AppTextView style={styles.label}>{label}</AppTextView>
              </>
            )}
          </View>
        </View>
      ))}
    </View>
  );
});

/**
 * A popup is mounted only while its flag is set, so its own component state begins anew at each
 * opening. Closing the calendar and applying its dates are separate calls to the store, whereas
 * the job popup's close request merely resets the flag.
 */
const Sheets = observer(function Sheets() {
  const store = useStore(AnalyticsStore);
  return (
    <>
      {store.jobFilterPopup && (
        <JobFilterPopup
          onRequestClose={() => {
            store.jobFilterPopup = false;
          }}
        />
      )}
      {store.dateFilterPopup && (
        <CalendarPopup onRequestClose={() => store.closeDates()} onPress={() => store.applyDates()} />
      )}
    </>
  );
});

const Analytics = observer(function Analytics() {
  const store = useStore(AnalyticsStore);
  useOnMount(() => {
    void store.getDashBoardData();
    AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_ANALYTICS);
  });
  // A reload while the calendar is open would use dates that aren't applied yet.
  const canCatchUp = useIsInFront() && !store.dateFilterPopup;
  // Runs when the page comes to the front and also when the calendar closes over it. What
  // `onForeground` returns serves as the cleanup, so the listening ends once `canCatchUp` turns
  // false. `useIsInFront()` has to stay on the left of the `&&` above: on the right, an open
  // calendar would skip the hook and change the order of hooks between renders.
  useEffect(() => {
    if (!canCatchUp) return;
    store.catchUp();
    // The phone may have kept the app in memory since another day.
    return onForeground(() => store.catchUp());
  }, [canCatchUp, store]);
  return (
    <BaseViewNew
      storeObject={store}
      title="Hiring Analytics"
      showBack={false}
      showHamburger
      onErrorRetryPress={() => void store.getDashBoardData()}
    >
      <PageScroll contentContainerStyle={styles.page}>
        {/* The selectors stay visible after an error, since other filters may work. */}
        <Selectors />
        {!store.showErrorValue && (
          <>
            <Figures />
            <Performance />
          </>
        )}
      </PageScroll>
      <Sheets />
    </BaseViewNew>
  );
});

/**
 * Three places of 33.3% fill a row, so the six figures form two rows. Their spacing is padding
 * inside each place, because a `gap` would push the third one onto the next row. The paddings of
 * `figures` and `place` add up to 10, which lines the tiles up with the selectors.
 */
const styles = StyleSheet.create({
  page: { gap: 14, paddingTop: 14, flexGrow: 1 },
  selectors: { flexDirection: 'row', gap: 10, paddingHorizontal: 10 },
  selector: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingVertical: 4,
    paddingLeft: 10,
    paddingRight: 6,
    borderWidth: 1,
    borderColor: Colors.text,
    borderRadius: 5,
  },
  selected: { fontSize: 13, color: Colors.text_dark },
  figures: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 5 },
  place: { width: '33.3%', padding: 5 },
  figure: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    minHeight: 84,
    paddingHorizontal: 4,
    paddingVertical: 12,
    borderRadius: 5,
    backgroundColor: Colors.white,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.25)',
  },
  value: { fontSize: 20, fontWeight: 'bold', color: Colors.text_black },
  label: { fontSize: 12, textAlign: 'center' },
});

export default Analytics;
