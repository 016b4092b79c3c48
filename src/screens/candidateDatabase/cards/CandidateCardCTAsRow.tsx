/*
 * Turns a candidate's `ctas`, a list of rows with entries, into buttons and status pickers. A
 * press on a button is logged first and then looked up by the name of its action, which leads to a
 * call on the store, the pricing page or an app outside. Progress of an unlock is kept in the
 * store and shared by the whole card, while a status being saved is kept in the picker.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CandidateCta, CandidateRecord } from '@/api/endpoints/candidateRecord';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { openPricing } from '@/core/navigation/openPricing';
import { openCustomTab, openDialer } from '@/core/utility/outsideApps';
import { Settings } from '@/settings';
import type { DatabasePageStore } from '@/stores/candidateDatabase/DatabasePageStore';
import { Colors } from '@/ui/theme/Colors';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { DropDown } from '@/ui/widgets/DropDown';
import { useDatabase } from '../DatabaseContext';
import { getColorTypeCTAMapping, getCTAIcon } from './actionLooks';
import { labelFor, nameOf } from './candidateTexts';

/**
 * The wrapper keeps the three arguments of an `Effect` from being passed on to `openPricing`.
 */
const openPlans = () => openPricing();

/**
 * Each effect is called with the same three arguments and ignores those it doesn't need. Only
 * `viewProfile` uses the location. It strips leading slashes, so "/a/b" is joined to the site's
 * address with a single slash.
 */
type Effect = (store: DatabasePageStore, candidate: CandidateRecord, location: string) => void;

const unlock: Effect = (store, { id }) => void store.unlockCandidate(id);

/** What a button does, by the name of its action. Buttons with other names only log the tap. */
const effects = new Map<string, Effect>([
  ['unlockCandidate', unlock],
  ['reUnlockCandidate', unlock],
  ['rechargeToUnlock', openPlans],
  ['verifyToUnlock', openPlans],
  ['viewProfile', (_, __, location) => openCustomTab(`${Settings.WEBSITE_URL}/${location.replace(/^\/+/, '')}`)],
  ['viewResume', (_, { candidate_resume }) => candidate_resume && openCustomTab(candidate_resume)],
  ['sendMessage', (store, candidate) => store.writeTo(candidate)],
  ['callCandidate', (_, { mobile_no }) => mobile_no && openDialer(mobile_no)],
]);

/**
 * These names must match the keys of `effects`. An action that isn't listed, `reUnlockCandidate`
 * included, gets the narrow minimum width.
 */
const isWide = (actionName: string) => ['unlockCandidate', 'rechargeToUnlock', 'verifyToUnlock'].includes(actionName);

interface CandidateCardCTAsRowProps {
  candidate: CandidateRecord;
  /** Version of the card's layout. Only version 2 has a margin at the sides. In the others, each row has its own. */
  cardVersion?: number;
}

/** The rows of buttons on a candidate's card, with a status picker. The service chooses them for each candidate. */
export const CandidateCardCTAsRow = observer(function CandidateCardCTAsRow({
  candidate,
  cardVersion = 2,
}: CandidateCardCTAsRowProps) {
  const store = useDatabase();
  // Tracked by candidate rather than by button, so all buttons of the card show the loader during
  // an unlock.
  const isUnlocking = store.unlocking.has(candidate.id);

  const run = ({ actionName, location = '' }: NonNullable<CandidateCta['action']>) => {
    const { jobpost_id, filter_session_id } = store;
    AppAnalytics.logEvent(FeatureAnalyticsEvents.database_page.database_page_candidate_card_action, {
      action: actionName,
      jobpost_id,
      candidate: candidate.id,
      cardVersion,
      filter_session_id,
      lead_type: store.leadTypeOf(candidate),
    });
    // A name without an effect gives `undefined`, and the optional call then does nothing.
    effects.get(actionName)?.(store, candidate, location);
  };

  // The dropdown is tested first because it needs no action, whereas a button without one is left
  // out. The position serves as the key, so a picker keeps its state as long as it stays at the
  // same place in its row.
  const drawEntry = ({ ctaType, options = [], text = '', colorType, action }: CandidateCta, position: number) => {
    if (ctaType === 'dropdown') return <StatusPicker key={position} candidate={candidate} options={options} />;
    if (!action) return null;
    const look = getColorTypeCTAMapping(colorType);
    // Three narrow buttons fit side by side: in a row 360 wide they take 345.6, plus two gaps of
    // 6, which makes 357.6.
    const least = isWide(action.actionName) ? (cardVersion === 2 ? '80%' : '100%') : '32%';
    return (
      <ButtonV2
        key={position}
        title={text}
        label={labelFor(candidate, text)}
        type={look?.type ?? 'secondary'}
        height={40}
        icon={getCTAIcon(action.actionName)}
        showLoader={isUnlocking}
        style={[styles.button, { minWidth: least, backgroundColor: look?.backgroundColor }]}
        textStyle={styles.title}
        onPress={() => run(action)}
      />
    );
  };

  // A candidate without `ctas` gives `undefined`, which draws nothing. An entry alone in its row
  // moves to the right end.
  return candidate.ctas?.map((entries, row) => (
    <View key={row} style={[styles.row, entries.length === 1 && styles.single, cardVersion !== 2 && styles.inset]}>
      {entries.map(drawEntry)}
    </View>
  ));
});

interface StatusPickerProps {
  candidate: CandidateRecord;
  options: NonNullable<CandidateCta['options']>;
}

const PLACEHOLDER = 'Select candidate status';

/** Shows the chosen status at once, and returns to the previous one if it can't be saved. */
function StatusPicker({ candidate, options }: StatusPickerProps) {
  const store = useDatabase();
  const [chosen, setChosen] = useState<string>();
  // A choice still being saved comes first, then the candidate's own status. `||` also skips an
  // empty status, so an unlocked candidate without one counts as "unlocked".
  const status = chosen ?? (candidate.candidate_status || (candidate.is_unlocked ? 'unlocked' : undefined));
  const choose = async (value: string) => {
    setChosen(value);
    await store.markCandidateStatus(value, candidate.id);
    // Dropping the local choice lets the candidate's own status show again, whether or not it was
    // changed. The comparison protects a later choice: if B is picked while A is being saved, the
    // end of A leaves B in place, and the end of B clears it.
    setChosen((latest) => (latest === value ? undefined : latest));
  };
  // 66% leaves room for one narrow button of 32% beside the picker, and `flexShrink` gives way for
  // the gap. A status that isn't among the options shows the placeholder.
  return (
    <View style={[styles.status, { width: candidate.has_resume ? '66%' : '100%' }]}>
      <DropDown
        title={PLACEHOLDER}
        owner={nameOf(candidate)}
        placeholder={PLACEHOLDER}
        options={options.map(({ name, value }) => ({ label: name, value }))}
        selected={options.find(({ value }) => value === status)?.name}
        style={styles.picker}
        onChange={({ value }) => void choose(value)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 6 },
  single: { justifyContent: 'flex-end' },
  inset: { paddingHorizontal: 15 },
  // Wider than `minWidth` if the title needs it.
  button: { width: 'auto', paddingHorizontal: 8 },
  title: { fontSize: 14, fontWeight: '400', letterSpacing: 0.8 },
  status: { flexShrink: 1 },
  picker: { minHeight: 40, paddingVertical: 4, borderWidth: 1, borderColor: Colors.primaryNew, borderRadius: 4 },
});
