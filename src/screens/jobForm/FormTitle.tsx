import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { useStepTapFilter } from '@/platform/secondTap';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { FormStyles } from '@/ui/theme/FormStyles';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

export const LAST_STEP = 3;

interface FormTitleProps {
  step?: number;
  isEdit: boolean;
  onBack: () => void;
  /** Shown at the right end of the row. */
  children?: ReactNode;
}

/** First row of the form's header. It uses no store, since the navigator shows it while the form's code is loading. */
export function FormTitle({ step = 1, isEdit, onBack, children }: FormTitleProps) {
  // Ignores the second tap of a double tap on Back, since it would go back another step. In a browser, the button's
  // `key` does this: it makes the button of each step a new one.
  useStepTapFilter(step);
  return (
    <View style={styles.row}>
      <Touchable key={step} label={AppStrings.back} style={styles.back} onPress={onBack}>
        <MaterialCommunityIcons name="arrow-left" size={22} color={Colors.primary} />
      </Touchable>
      <View style={styles.titles}>
        <AppTextView style={FormStyles.counter}>{`${step}/${LAST_STEP}`}</AppTextView>
        <AppTextView isPageTitle style={styles.title}>
          {isEdit ? 'EDIT JOB' : AppStrings.post_job}
        </AppTextView>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 15, paddingVertical: 6 },
  back: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  titles: { flexGrow: 1, flexShrink: 1 },
  title: { fontSize: 16, fontWeight: '500', color: Colors.primary },
});
