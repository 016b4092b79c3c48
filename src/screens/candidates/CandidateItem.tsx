/*
 * Draws one candidate as a card: a head with name and match, then the facts, the contact buttons
 * and, outside the matched tab, the status. The tab type comes from the store behind taps, so one
 * component serves all the tabs. The child rows get the same item and taps, which is how their
 * presses reach the store.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { capitalizeFirstWord } from '@/core/utility/labels';
import { daysAgo, joinedAgo } from '@/stores/candidates/candidateFacts';
import type { ListedCandidate } from '@/stores/candidates/CandidateListStore';
import { CandidateTabType } from '@/stores/candidates/CandidateTabType';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { MissedCallStrip } from '@/ui/widgets/MissedCallStrip';
import { ProgressRing } from '@/ui/widgets/ProgressRing';
import { CandidateFacts } from './CandidateFacts';
import { ContactRow } from './ContactRow';
import { StatusRow } from './StatusRow';
import type { CandidateCardProps } from './types';

export const CandidateItem = observer(function CandidateItem({ item, taps }: CandidateCardProps) {
  const { type } = taps.store;
  // Marks the card with an amber border in whichever tab it appears, while the written note is
  // added only in the contacted tab.
  const wasUnreachable = Boolean(item.last_ryc_response);
  // The missed call strip is outside the card because the card clips its content. Boolean()
  // matters there: a bare 0 would be drawn as text outside a text element, which React Native does
  // not allow.
  return (
    <View style={styles.place}>
      <View style={[styles.card, wasUnreachable && styles.marked]}>
        <Head item={item} isInDatabase={type === CandidateTabType.MATCHED_CANDIDATES} />
        <CandidateFacts item={item} taps={taps} />
        <ContactRow item={item} taps={taps} />
        {type !== CandidateTabType.MATCHED_CANDIDATES && <StatusRow item={item} taps={taps} />}
        {wasUnreachable && type === CandidateTabType.CONTACTED_CANDIDATES && (
          <AppTextView style={styles.note}>* Candidate shared a feedback that he/she was unable to talk</AppTextView>
        )}
      </View>
      {Boolean(item.missed_call) && <MissedCallStrip text={`${item.full_name ?? ''} tried to call you`} />}
    </View>
  );
});

/**
 * The "Unlocked" badge is limited to the matched tab, where unlocked and locked candidates can
 * appear together.
 */
function Head({ item, isInDatabase }: { item: ListedCandidate; isInDatabase: boolean }) {
  // A missing score becomes 0, and 0 hides the ring, so a candidate without a score is not shown
  // as "0% matched".
  const { full_name, last_active, match_score = 0 } = item;
  // The "New" badge depends on this being exactly 'Today', so a change to that wording in
  // joinedAgo would remove the badge. The badge ignores last_active: somebody who joined today and
  // has been active gets both "New" and the "Last Active" line.
  const joined = joinedAgo(item);
  return (
    <View style={styles.head}>
      <View style={styles.who}>
        {isInDatabase && item.is_unlocked && (
          <View style={styles.badge}>
            <AppTextView style={styles.badgeText}>Unlocked</AppTextView>
          </View>
        )}
        <View style={styles.names}>
          <AppTextView accessibilityRole="header" style={styles.name}>
            {capitalizeFirstWord(full_name)}
          </AppTextView>
          {joined === 'Today' && <AppTextView style={styles.new}>New</AppTextView>}
        </View>
        <AppTextView style={styles.activity}>
          {last_active ? `Last Active ${daysAgo(last_active)}` : `Joined ${joined}`}
        </AppTextView>
      </View>
      {match_score > 0 && (
        <ProgressRing percentage={match_score} radius={22} ringWidth={3} color="#3CB371" trackColor="#EDEDED">
          <AppTextView style={styles.match}>{`${match_score}%\nmatched`}</AppTextView>
        </ProgressRing>
      )}
    </View>
  );
}

/**
 * Shared by the border and the note, so that they read as one warning.
 */
const AMBER = '#f4c430';

/**
 * The 75% basis of "who" leaves room for the ring, and flexShrink lets long names give way instead
 * of pushing it out. In "card", overflow is hidden so that the rows inside follow the rounded
 * corners.
 */
const styles = StyleSheet.create({
  place: { marginVertical: 6, marginHorizontal: 10 },
  card: {
    borderRadius: 5,
    backgroundColor: Colors.white,
    overflow: 'hidden',
    boxShadow: '0 1px 2px rgba(0, 0, 0, 0.2)',
  },
  marked: { borderWidth: 1, borderColor: AMBER },
  note: { paddingHorizontal: 20, paddingVertical: 8, fontSize: 12, fontWeight: '600', color: AMBER },

  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 12,
    paddingBottom: 8,
    paddingHorizontal: 20,
  },
  who: { flexShrink: 1, flexBasis: '75%' },
  badge: {
    alignSelf: 'flex-start',
    marginBottom: 4,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 3,
    backgroundColor: Colors.unlock_bg,
  },
  badgeText: { fontSize: 9, color: Colors.white },
  names: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  name: { fontSize: 17, fontWeight: 'bold', color: Colors.primary },
  new: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 3,
    fontSize: 10,
    fontWeight: 'bold',
    color: '#28a745',
    backgroundColor: '#c7f3c7',
  },
  activity: { marginTop: 2, fontSize: 10 },
  match: { fontSize: 8, textAlign: 'center' },
});
