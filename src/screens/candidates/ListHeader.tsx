/*
 * Draws what stands above a candidate list: a notice about the job post, the number of candidates,
 * the price of an unlock and a banner for plans. The count can appear on any tab, the other three
 * only on the one for matched candidates. The data comes from two stores reached through the taps
 * object: the list's own store and the home store with the employer's configuration.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { inRupees } from '@/core/utility/amounts';
import { CandidateTabType } from '@/stores/candidates/CandidateTabType';
import { Colors } from '@/ui/theme/Colors';
import { AppButtonSmall } from '@/ui/widgets/AppButtonSmall';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { PlansBannerWrapper } from '@/ui/widgets/PlansBannerWrapper';
import type { CandidateTaps } from './CandidateTaps';

export const ListHeader = observer(function ListHeader({ taps }: { taps: CandidateTaps }) {
  // Destructuring inside the observer matters, since values read here cause a redraw when they
  // change.
  const { store, homeStore } = taps;
  const isDatabase = store.type === CandidateTabType.MATCHED_CANDIDATES;
  // The charge is compared with undefined, so a price of 0 is still shown. The trial configuration
  // may be missing, in which case the banner gets undefined.
  const { per_unlock_charges, employer_configuration, free_trial_configuration } = homeStore.userConfig;
  return (
    <View style={styles.header}>
      {isDatabase && !store.isVerified && <ViewCandidateHeader taps={taps} />}
      {store.matchedCount > 0 && <AppTextView style={styles.count}>{`${store.matchedCount} candidates`}</AppTextView>}
      {isDatabase && per_unlock_charges !== undefined && (
        <AppTextView style={styles.charge}>
          {inRupees(per_unlock_charges)} will be charged per candidate unlocked
        </AppTextView>
      )}
      {isDatabase && (
        <PlansBannerWrapper
          userConfig={employer_configuration}
          isFreeTrial={free_trial_configuration?.is_free_trial_active}
        />
      )}
    </View>
  );
});

/** Says why the employer can't unlock candidates of this job post. */
const ViewCandidateHeader = observer(function ViewCandidateHeader({ taps }: { taps: CandidateTaps }) {
  // The text decides whether there is a notice at all, and the button text decides whether a
  // button stands below it.
  const { text, button_text } = taps.store.rejectionReason;
  // A list can be unverified without a reason at hand, for example before one has been loaded.
  // Then no empty red box appears.
  if (!text) return null;
  return (
    <View style={styles.rejection}>
      <AppTextView style={styles.reason}>{text}</AppTextView>
      {Boolean(button_text) && (
        <AppButtonSmall title="Recharge" marginTop={10} marginRight={0} height={44} onPress={taps.rechargeForJob} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  header: { paddingTop: 10, paddingBottom: 4 },
  count: { fontWeight: '600', textAlign: 'center' },
  charge: { marginTop: 4, marginHorizontal: 10, fontSize: 12, textAlign: 'center' },
  rejection: {
    marginBottom: 10,
    marginHorizontal: 10,
    padding: 10,
    borderWidth: 1,
    borderColor: Colors.error_red,
    borderRadius: 5,
    backgroundColor: Colors.white,
  },
  reason: { fontSize: 11 },
});
