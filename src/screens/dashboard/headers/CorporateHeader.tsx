/*
 * Lays out a corporate account as two or three equal columns, each with a value above its label,
 * and adds a line for free jobs if there are some. It reads no store and keeps no state: the
 * caller chooses the unlock limit and whether paid jobs are counted.
 */
import { StyleSheet, View } from 'react-native';
import type { EmployerConfiguration } from '@/core/session/UserConfig';
import { DateTimeUtility } from '@/core/utility/DateTimeUtility';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

interface CorporateHeaderProps {
  account: EmployerConfiguration;
  unlockLimit?: number;
  /** False for an account that has only the candidate database, and so no paid job posts. */
  showsJobCount?: boolean;
}

/** Formats "31/12/2026" as "31 Dec 2026". A date in another format stays as it is. */
const inWords = (date = '') => DateTimeUtility.convertDateFormatterV2(date, 'DD/MM/YYYY', 'DD MMM YYYY') || '-';

/**
 * Without an unlock limit, 2 unlocked candidates are shown as 2/0.
 */
export function CorporateHeader({ account, unlockLimit = 0, showsJobCount = true }: CorporateHeaderProps) {
  // Missing counts become 0. The free jobs get no default, because undefined and 0 both leave out
  // their line.
  const { no_of_jobs_live = 0, no_of_jobs_live_limit = 0, total_unlocked = 0, no_of_free_jobs_live } = account;
  // The labels also serve as React keys, so they must differ. Spreading an empty array removes the
  // job column entirely, which keeps the dividers right: they depend on the length, so with two
  // columns only the first has one.
  const columns = [
    { label: 'Expiry Date', value: inWords(account.corporate_expiry) },
    ...(showsJobCount ? [{ label: 'Paid Job Count', value: `${no_of_jobs_live}/${no_of_jobs_live_limit}` }] : []),
    { label: 'Unlocked Candidates', value: `${total_unlocked}/${unlockLimit}` },
  ];
  // The line for free jobs uses a ternary because && would pass on a count of 0, and React Native
  // can't draw a bare number outside a text element. A count of 1 gives "Free job", 2 gives "Free
  // jobs".
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        {columns.map(({ label, value }, position) => (
          <View key={label} style={[styles.column, position < columns.length - 1 && styles.divided]}>
            <AppTextView style={styles.value}>{value}</AppTextView>
            <AppTextView style={styles.label}>{label}</AppTextView>
          </View>
        ))}
      </View>
      {no_of_free_jobs_live ? (
        <AppTextView style={styles.free}>
          {no_of_free_jobs_live} {` Free job${no_of_free_jobs_live > 1 ? 's' : ''} live`}
        </AppTextView>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingVertical: 10 },
  row: { flexDirection: 'row' },
  column: { flex: 1, alignItems: 'center', paddingHorizontal: 6 },
  divided: { borderRightWidth: 1, borderRightColor: Colors.borderGrey },
  value: { fontSize: 14, fontWeight: '700', textAlign: 'center', color: Colors.text_dark },
  label: { marginTop: 2, fontSize: 11, textAlign: 'center' },
  free: { marginTop: 8, fontSize: 12, textAlign: 'center' },
});
