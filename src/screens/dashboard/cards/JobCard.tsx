/*
 * Draws one posted job as a card: a box with an optional suggestion ribbon, head, facts, expiry
 * and buttons, and below it the missed calls, the charge and the posting date. What differs
 * between the dashboards arrives as separate props, and the rest is collected in `card`. Its
 * handlers are bound to the item here or passed on to JobCardHead and JobCardActions, so the card
 * changes no data itself. As an observer, it redraws when an observable value that it read while
 * drawing changes.
 */
import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { getNumberToINRFormate, RUPEE } from '@/core/utility/amounts';
import { JOB_STATUS_ACTIVE } from '@/stores/dashboard/jobStatus';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { JobListImageTextView } from '@/ui/widgets/JobListImageTextView';
import type { JobItemProps } from '../types';
import { cardBox } from './cardBox';
import { JobCardActions } from './JobCardActions';
import { JobCardHead } from './JobCardHead';
import { MissedCalls } from './MissedCalls';
import { shorten } from './shorten';
import { SuggestionRibbon } from './SuggestionRibbon';

/** The differences between the cards of the two dashboards. */
interface JobCardProps extends JobItemProps {
  suggestionLink: string;
  /** Text if the responses of the job post haven't been counted yet. */
  noResponses: string;
  /**
   * Passed on to JobCardActions, so it has no effect if `hasActions` is false.
   */
  canBoost: boolean;
  hasActions?: boolean;
  /** Space (px) between the missed calls and the line below. */
  gap?: number;
}

/**
 * For example, 9500 gives "9.50k" and 120000 gives "1.20lakhs".
 */
const salary = (amount?: number) => getNumberToINRFormate(amount);

/** Card of a posted job on the dashboard. */
export const JobCard = observer(function JobCard({
  suggestionLink,
  noResponses,
  canBoost,
  hasActions = true,
  gap,
  ...card
}: JobCardProps) {
  const { item, homeStore } = card;
  // The defaults apply only to missing fields. A count of "N.A" passes through and makes the card
  // show `noResponses` instead of a number.
  const { location = '', city = '', no_of_responses = 0, is_free_sector_job: isFree } = item;
  // A location of up to 10 characters stays whole, a longer one is cut to 7 plus dots. The city is
  // added only if nothing was cut: "Dadar West" (10) becomes "Dadar West, Mumbai", but "Bandra
  // West" (11) becomes just "Bandra ...".
  const place = shorten(location, 10, 7);
  // Computed, so that reloading the configuration redraws the card only if its charge has changed.
  const charge = computed(() => homeStore.userConfig.is_wallet_user && homeStore.perCallCharges[item.id]).get();
  const small = { fontSize: AppStrings.getLanguage() === 'en' ? 11 : 10 };
  // React Native accepts text only inside a text component. So the conditions below must not leave
  // a bare '' or 0 in a View: the expiry date goes through `Boolean`, and the missed calls use a
  // ternary that ends in null.
  return (
    <View style={styles.entry}>
      <View style={cardBox}>
        {item.should_show_suggestion && (
          <SuggestionRibbon link={suggestionLink} onPress={() => card.onSuggestionClick(item)} />
        )}
        <JobCardHead
          item={item}
          onEditClick={card.onEditClick}
          onHidePress={card.onHidePress}
          onReasonClick={card.onReasonClick}
        />
        <AppTextView style={styles.responses}>
          {no_of_responses === 'N.A' ? noResponses : `${no_of_responses} ${AppStrings.response}`}
        </AppTextView>
        <JobListImageTextView
          image1Name="ic_location"
          text1={place === location ? `${location}, ${city}` : place}
          image2Name="ic_salary"
          text2={`${salary(item.min_salary)} - ${salary(item.max_salary)}/${AppStrings.month}`}
          {...facts}
        />
        <JobListImageTextView
          image1Name="ic_qualification"
          text1={item.qualification}
          image2Name="ic_experience"
          text2={item.experience}
          {...facts}
        />
        <JobListImageTextView
          image1Name="ic_language"
          text1={item.english}
          image2Name="ic_contact"
          text2={item.phone_no}
          {...facts}
        />
        {/* A job post that was just activated has no date until the list is reloaded. */}
        {isFree && item.dashboard_verification_status === JOB_STATUS_ACTIVE && Boolean(item.job_expiry_date) && (
          <AppTextView style={[styles.expiry, small]}>
            {`Expiry - ${item.job_expiry_date} (${item.days_remaining ?? 0} days remaining)`}
          </AppTextView>
        )}
        {hasActions && (
          <JobCardActions
            item={item}
            homeStore={homeStore}
            canBoost={canBoost}
            onActiveDeactivePress={card.onActiveDeactivePress}
            onShowRechargePopup={card.onShowRechargePopup}
            onResponseClick={card.onResponseClick}
            onViewCandidatePress={card.onViewCandidatePress}
          />
        )}
      </View>
      {item.no_of_missed_calls ? (
        <MissedCalls count={item.no_of_missed_calls} gap={gap} onPress={() => card.onMissedCallCLick(item)} />
      ) : null}
      <View style={styles.bottom}>
        <AppTextView style={small}>
          {typeof charge === 'number' && `${RUPEE} ${charge} / ${AppStrings.response} `}
          {isFree && '(Free Posting)'}
        </AppTextView>
        <AppTextView style={[styles.posted, small]}>{`${AppStrings.posted_on} : ${item.created_at ?? ''}`}</AppTextView>
      </View>
    </View>
  );
});

/**
 * Shared by the three rows of facts, so that their columns line up.
 */
const facts = { paddingHorizontal: 12, paddingBottom: 8 };

const styles = StyleSheet.create({
  entry: { marginTop: 10, marginHorizontal: 10 },
  responses: { marginBottom: 8, marginHorizontal: 12, fontSize: 12 },
  expiry: { marginBottom: 8, marginHorizontal: 12, fontWeight: '600' },
  bottom: { flexDirection: 'row', justifyContent: 'space-between', gap: 10, paddingHorizontal: 4, paddingVertical: 4 },
  posted: { textAlign: 'right' },
});
