/*
 * Draws the form's title row, a progress strip and the step headers from the position and progress
 * held in FormController. As an observer it follows them without props; just the edit mode and the
 * back handler come from the parent. The support button doesn't open anything itself but sets a
 * flag on the same store.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { FormStyles } from '@/ui/theme/FormStyles';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';
import { FormTitle, LAST_STEP } from './FormTitle';
import { ProgressHeaders } from './ProgressHeaders';

interface FormHeaderProps {
  isEdit: boolean;
  onBack: () => void;
}

/** Header of the job form, with the current step and a button for customer support. */
export const FormHeader = observer(function FormHeader({ isEdit, onBack }: FormHeaderProps) {
  const form = useStore(FormController);
  const { currentPosition, progress, progressHeaders } = form;
  // On the last step the strip is full and has no arrow head. Before that, its width is the
  // progress less 5 points, which leaves room for the arrow head: 0.5 gives 45%.
  const isLast = currentPosition === LAST_STEP;

  // Logs the tap, then sets the flag; showing the support is left to whatever reads it.
  const askForHelp = () => {
    AppAnalytics.logEvent(AnalyticsEvents.CALL_CUSTOMER_SUPPORT_CTA_CLICK_JPF);
    form.showCustomerSupport = true;
  };

  return (
    <View style={styles.header}>
      <FormTitle step={currentPosition} isEdit={isEdit} onBack={onBack}>
        <Touchable style={[FormStyles.customerSupport, styles.support]} onPress={askForHelp}>
          <MaterialCommunityIcons name="face-agent" size={18} color={Colors.primary} />
          <AppTextView style={styles.supportText}>Call Customer support</AppTextView>
        </Touchable>
      </FormTitle>
      <View style={styles.strip}>
        <View style={[styles.filled, { width: isLast ? '100%' : `${progress * 100 - 5}%` }]} />
        {!isLast && <View style={styles.arrowHead} />}
      </View>
      <View>
        <ProgressHeaders headers={progressHeaders} />
        {currentPosition > 1 && <View style={[styles.connector, styles.first]} />}
        {isLast && <View style={[styles.connector, styles.second]} />}
      </View>
    </View>
  );
});

/**
 * The arrow head is a view made of borders alone: transparent ones of 6 above and below and a
 * coloured one of 9 at the left form a triangle 12 high, as tall as the strip. The connectors are
 * 8% wide, so starting at 29.3% and 62.7% puts their centres at 33.3% and 66.7%, one and two
 * thirds of the width. A change of their width needs new left values.
 */
const styles = StyleSheet.create({
  header: { paddingBottom: 8, backgroundColor: Colors.white },
  support: { flexShrink: 1, minHeight: 44 },
  supportText: { marginLeft: 6, fontSize: 12, color: Colors.primary },
  strip: { flexDirection: 'row', alignItems: 'center', height: 12, marginBottom: 4 },
  filled: { height: 4, backgroundColor: Colors.primary },
  arrowHead: {
    borderTopWidth: 6,
    borderBottomWidth: 6,
    borderLeftWidth: 9,
    borderTopColor: Colors.transparent,
    borderBottomColor: Colors.transparent,
    borderLeftColor: Colors.primary,
  },
  connector: {
    position: 'absolute',
    top: 8,
    width: '8%',
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.primary,
  },
  first: { left: '29.3%' },
  second: { left: '62.7%' },
});
