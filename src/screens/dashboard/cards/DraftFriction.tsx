/*
 * Draws the question that has to be answered before a draft is hidden: a scrollable list of
 * consequences with two buttons below it. The component keeps no state and hides nothing itself; a
 * press only runs one of the two callbacks. BottomSheet gets no close handler here, so whoever
 * renders the component has to unmount it after an answer. The analytics event goes to BottomSheet
 * as its `mountingEvent`.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { ScrollView } from '@/platform/ScrollView';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { UnorderedListComponent } from '@/ui/widgets/UnorderedListComponent';

/**
 * The texts also serve as React keys in the list, so two equal texts would clash.
 */
const HIDE_DRAFT_CONSEQUENCES = [
  'Your job post will be hidden from the list',
  'Your job post will be deactivated',
  'You will stop getting calls on this job',
  'You can view this job post by using filters',
];

interface DraftFrictionProps {
  jobTitle: string;
  /** Called by "No", which keeps the job post. */
  primaryClick: () => void;
  /** Called by "Yes, Hide". */
  secondaryClick: () => void;
}

/** Asks for confirmation before hiding a job post that needs a plan. Only an answer closes the sheet. */
export const DraftFriction = ({ jobTitle, primaryClick, secondaryClick }: DraftFrictionProps) => (
  <BottomSheet mountingEvent={AnalyticsEvents.CHOOSE_PLAN_FRICTION}>
    <ScrollView style={styles.words}>
      <AppTextView accessibilityRole="header" style={styles.question}>
        Are you sure you want to Hide {jobTitle}
      </AppTextView>
      {HIDE_DRAFT_CONSEQUENCES.map((consequence) => (
        <UnorderedListComponent key={consequence}>
          <AppTextView>{consequence}</AppTextView>
        </UnorderedListComponent>
      ))}
    </ScrollView>
    <View style={styles.answers}>
      <ButtonV2 type="secondary" title="Yes, Hide" width="40%" height={42} onPress={secondaryClick} />
      <ButtonV2 type="primary" title="No" width="40%" height={42} onPress={primaryClick} />
    </View>
  </BottomSheet>
);

/**
 * A ScrollView grows by default. `flexGrow: 0` keeps it as high as its content, so the buttons
 * follow right below a short list.
 */
const styles = StyleSheet.create({
  words: { flexGrow: 0 },
  question: { marginHorizontal: 20, marginBottom: 14, fontSize: 16, fontWeight: '700', color: Colors.greyNew },
  answers: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    marginTop: 14,
    paddingTop: 16,
    borderTopWidth: 1,
    borderTopColor: Colors.borderLightGrey,
  },
});
