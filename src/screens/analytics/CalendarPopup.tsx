/*
 * Shows a sheet in which a date range is picked on a month calendar. The range lives in the
 * store's performanceParam, and the popup itself keeps only the month on view. A press on a day
 * goes to store.handleDayPress, and because the popup is an observer, changed marks in the store
 * draw the calendar again. The month row sets the month, which also gives the calendar a new key
 * and so mounts it afresh. The button only calls onPress, since the store has already been told of
 * each pressed day.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Calendar from 'react-native-calendars/src/calendar';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { formatDate, localMidnight, readDate } from '@/core/utility/dates';
import { AnalyticsStore } from '@/stores/analytics/AnalyticsStore';
import { DAY, type MarkedDates } from '@/stores/analytics/markedDays';
import { Ionicons } from '@/ui/icons/vectorIcons';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { AppButton } from '@/ui/widgets/AppButton';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { SheetWindow } from '@/ui/widgets/SheetWindow';
import { Touchable } from '@/ui/widgets/Touchable';

/**
 * Kept outside the component, so that the calendar gets the same object at each render.
 */
const theme = {
  textDayFontFamily: appFont,
  textDayHeaderFontFamily: appFont,
  textSectionTitleColor: Colors.text,
  // Padding in place of margin between the weeks enlarges the touch area of the days.
  weekVerticalMargin: 2,
  'stylesheet.day.period': { container: { alignSelf: 'stretch', alignItems: 'center', paddingVertical: 5 } },
};

/** Adds labels for screen readers. By default the library announces marked days as days without entries. */
const withLabels = (marks: MarkedDates) =>
  Object.fromEntries(Object.entries(marks).map(([day, mark]) => [day, { ...mark, accessibilityLabel: 'selected' }]));

interface MonthRowProps {
  month: Date;
  onChange: (month: Date) => void;
}

/** Replaces the library's header, whose arrows have no labels for screen readers. */
function MonthRow({ month, onChange }: MonthRowProps) {
  // Compares year and month together, because the month alone would also match the same month of
  // another year. The result disables the forward arrow, so that nobody steps from the current
  // month into the future.
  const isLast = formatDate(month, 'YYYY-MM') === formatDate(new Date(), 'YYYY-MM');
  // The day is set to 1 because Date carries surplus days over: January 31 with the month raised
  // by one would land in March. Months outside 0 to 11 are carried over too, so December (11 + 1 =
  // 12) leads to January of the next year, and January (0 - 1 = -1) to December of the year
  // before.
  const move = (months: number) => onChange(new Date(month.getFullYear(), month.getMonth() + months, 1));
  return (
    <View style={styles.months}>
      <Touchable label={AppStrings.previous_month} style={styles.arrow} onPress={() => move(-1)}>
        <Ionicons name="chevron-back" size={22} color={Colors.primary} />
      </Touchable>
      <AppTextView accessibilityLiveRegion="polite" style={styles.month}>
        {formatDate(month, 'MMMM YYYY')}
      </AppTextView>
      <Touchable label={AppStrings.next_month} disabled={isLast} style={styles.arrow} onPress={() => move(1)}>
        <Ionicons name="chevron-forward" size={22} color={isLast ? Colors.md_grey : Colors.primary} />
      </Touchable>
    </View>
  );
}

interface CalendarPopupProps {
  onRequestClose?: () => void;
  /** Applies the chosen dates. */
  onPress?: () => void;
}

/** Sheet for choosing the date range of the figures. */
export const CalendarPopup = observer(function CalendarPopup({ onRequestClose, onPress }: CalendarPopupProps) {
  const store = useStore(AnalyticsStore);
  const { start_date, end_date, markedDates } = store.performanceParam;
  // The function runs only when the popup mounts. It opens the month of the end date, of the start
  // date if the end is empty, or of today if readDate gives null or undefined. Days pressed later
  // change the range but not the month on view.
  const [month, setMonth] = useState(() => readDate(end_date || start_date) ?? localMidnight());
  return (
    <SheetWindow panelStyle={styles.sheet} onClose={onRequestClose}>
      <SheetHeader title="Select Dates" onClose={onRequestClose} />
      <MonthRow month={month} onChange={setMonth} />
      <Calendar
        // Redraws the calendar together with the heading. Otherwise it would show the new month a moment later.
        key={formatDate(month, DAY)}
        hideArrows
        hideExtraDays
        renderHeader={() => null}
        initialDate={formatDate(month, DAY)}
        markingType="period"
        markedDates={withLabels(markedDates)}
        maxDate={formatDate(new Date(), DAY)}
        theme={theme}
        onDayPress={(day) => store.handleDayPress(day)}
      />
      <AppButton title=" Apply" side="center" marginRight={0} uppercase={false} onPress={onPress} />
      {store.statusLoading && <ActivityIndicator accessibilityLabel={AppStrings.loading} color={Colors.primary} />}
    </SheetWindow>
  );
});

const styles = StyleSheet.create({
  sheet: { maxHeight: 550, paddingHorizontal: 20, paddingVertical: 10 },
  months: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 6 },
  arrow: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  month: { fontSize: 16, color: Colors.text_dark },
});
