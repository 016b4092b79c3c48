/*
 * Draws the top line of a posted job's card: the shortened title with an edit button, the state
 * with its icon, and the menu button. Icon, colour and text of the state come from jobState, which
 * also copes with a missing or unknown state. A rejected job post gets a pressable state that
 * leads to the reason; in other states it is plain text. Presses are handed on together with the
 * item, and nothing is changed here.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { JOB_STATUS_REJECTED, JOB_STATUS_REJECTED_WALLET } from '@/stores/dashboard/jobStatus';
import { IconFont } from '@/ui/icons/IconFont';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';
import type { JobItemProps } from '../types';
import { aboutJob } from './aboutJob';
import { getJobStatusIcon, getStatusStyle, getTranslatedJobState, REJECTED_COLOR } from './jobState';
import { MenuButton } from './MenuButton';
import { shorten } from './shorten';

type JobCardHeadProps = Pick<JobItemProps, 'item' | 'onEditClick' | 'onHidePress' | 'onReasonClick'>;

/** Head of a job post's card, with its title and state. */
export const JobCardHead = observer(function JobCardHead({
  item,
  onEditClick,
  onHidePress,
  onReasonClick,
}: JobCardHeadProps) {
  const { job_title = '', dashboard_verification_status: status } = item;
  // Both kinds of rejection look the same and offer "Why", though only the wallet one can be
  // activated again from JobCardActions.
  const isRejected = status === JOB_STATUS_REJECTED || status === JOB_STATUS_REJECTED_WALLET;
  // Its `id` is also set on the title below, and its `text` holds the full job title even where
  // the card shows a shortened one.
  const about = aboutJob(item);
  // Built once, because it is placed either in a button or in a plain View, depending on
  // `isRejected`.
  const state = (
    <View style={styles.state}>
      <IconFont name={getJobStatusIcon(status)} size={14} style={getStatusStyle(status)} />
      <AppTextView style={[{ fontSize: AppStrings.getLanguage() === 'en' ? 12 : 14 }, getStatusStyle(status)]}>
        {getTranslatedJobState(status)}
      </AppTextView>
    </View>
  );
  // Titles of up to 17 characters stay whole. "Senior Tailor Men." has 18 and becomes "Senior
  // Tailor Men...".
  return (
    <View style={styles.head}>
      <View style={styles.job}>
        <AppTextView id={about.id} accessibilityRole="header" style={styles.title}>
          {shorten(job_title, 17)}
        </AppTextView>
        <Touchable about={about} style={styles.edit} onPress={() => onEditClick(item)}>
          <AppTextView style={styles.editText}>{AppStrings.edit}</AppTextView>
        </Touchable>
      </View>
      {isRejected ? (
        <Touchable about={about} style={styles.review} onPress={() => onReasonClick(item)}>
          {state}
          <AppTextView style={styles.why}>{AppStrings.why}</AppTextView>
        </Touchable>
      ) : (
        <View style={styles.review}>{state}</View>
      )}
      <MenuButton about={about} style={styles.menu} onPress={() => onHidePress(item)} />
    </View>
  );
});

/**
 * The menu and the state claim their widths first, and `job` takes what is left. In a head
 * narrower than 440 px, 10% is less than 44 px, so `minWidth` decides the width of the menu
 * button.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingVertical: 4, paddingLeft: 12 },
  // If the title needs the whole width, the button wraps below it, so that no word is broken.
  job: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, paddingRight: 8 },
  title: { paddingVertical: 4, fontSize: 14, fontWeight: '700', color: Colors.primary },
  edit: { paddingHorizontal: 6, paddingVertical: 4, borderWidth: 1, borderColor: Colors.primary, borderRadius: 3 },
  editText: { fontSize: 10, color: Colors.primary },
  // Takes more than a third of the width for long words, at the expense of the title.
  review: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'stretch',
    alignContent: 'center',
    alignItems: 'center',
    columnGap: 4,
    minWidth: '30%',
    maxWidth: '42%',
  },
  state: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  why: { fontSize: 12, textDecorationLine: 'underline', color: REJECTED_COLOR },
  menu: { width: '10%', minWidth: 44 },
});
