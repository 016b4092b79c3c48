/*
 * Runs the rating sheet in two steps. The feedback form comes first and reports a score when it
 * ends. A high score swaps it for the Play Store question in the same sheet, while a lower one
 * shows a toast and closes. The popup never hides itself: each way out calls onRequestClose, and
 * the owner has to remove it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NpsData } from '@/api/endpoints/feedback';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { showToast } from '@/core/showToast';
import { rateOnPlayStore } from '@/core/utility/outsideApps';
import { AppButton } from '@/ui/widgets/AppButton';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { SheetWindow } from '@/ui/widgets/SheetWindow';
import { Touchable } from '@/ui/widgets/Touchable';
import { Heading, NpsFeedbackComonent } from './NpsFeedbackComonent';

interface NPSFeedbackPopupProps {
  npsData: NpsData;
  showClose?: boolean;
  fromProfile?: boolean;
  /**
   * The owner should unmount the popup here. That also resets the step, so the next opening begins
   * with the form again.
   */
  onRequestClose: () => void;
}

/** The rating sheet. After a score of 4 or 5 it asks for a rating in the Play Store. */
export function NPSFeedbackPopup({ npsData, showClose, fromProfile, onRequestClose }: NPSFeedbackPopupProps) {
  // False shows the feedback form, true the Play Store question. Nothing sets it back to false.
  const [showRating, setShowRating] = useState(false);

  const thank = () => {
    showToast('Thank you for the feedback');
    onRequestClose();
  };
  // The form ended without a score if it is undefined, and then the sheet closes without thanks. A
  // score of 5 leads to the Play Store question and a 3 to the toast. The comparison with
  // undefined matters, as a score of 0 is still an answer and gets the thanks.
  const end = (score?: number) => {
    if (score === undefined) onRequestClose();
    else if (score >= 4) setShowRating(true);
    else thank();
  };
  // Asks the owner to close the sheet before leaving for the store, so that it isn't still open
  // when the user comes back.
  const rate = () => {
    onRequestClose();
    rateOnPlayStore();
    AppAnalytics.logEvent(AnalyticsEvents.NEW_RATING_YES);
  };
  // Declining still ends with the thanks, just like the close button of the heading, but logs an
  // event as well.
  const postpone = () => {
    AppAnalytics.logEvent(AnalyticsEvents.NEW_RATING_LATER);
    thank();
  };

  // The sheet's own onClose skips the toast in both steps, unlike the heading's close button in
  // the second one.
  return (
    <SheetWindow panelStyle={styles.panel} closesBeside={false} onClose={onRequestClose}>
      {showRating ? (
        <>
          <Heading title="Thank you! 😍 Please rate us on Play Store?" size={18} onClose={thank} />
          <View style={styles.choices}>
            <Touchable style={styles.later} onPress={postpone}>
              <AppTextView>Maybe Later</AppTextView>
            </Touchable>
            <AppButton title="Yes!" uppercase={false} marginTop={0} marginRight={0} height={44} onPress={rate} />
          </View>
        </>
      ) : (
        <NpsFeedbackComonent npsData={npsData} showClose={showClose} fromProfile={fromProfile} onRequestClose={end} />
      )}
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 20 },
  choices: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 16, marginTop: 8 },
  later: { justifyContent: 'center', height: 44, paddingHorizontal: 8 },
});
