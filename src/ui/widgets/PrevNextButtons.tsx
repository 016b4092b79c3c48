/*
 * Draws a round button for the previous step at the left and, at the right, either a round one for
 * the next step or a submit button. It doesn't know the current step: the caller picks the buttons
 * with showPrev and showButton, and changes the step in the callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { FilledButton } from './FilledButton';
import { Touchable } from './Touchable';

interface PrevNextButtonsProps {
  onPressLeft?: () => void;
  /**
   * Called by the next and the submit button alike, without an argument, so the caller has to know
   * which of them it has shown.
   */
  onPressRight?: () => void;
  /**
   * False leaves out the left button. The right one doesn't move.
   */
  showPrev?: boolean;
  /** Shows a submit button instead of the next button. */
  showButton?: boolean;
}

/** Buttons below a step of a form. */
export function PrevNextButtons({
  onPressLeft,
  onPressRight,
  showPrev = true,
  showButton = false,
}: PrevNextButtonsProps) {
  return (
    <View style={styles.row}>
      {showPrev && (
        <Touchable label={AppStrings.previous} style={[styles.circle, styles.previous]} onPress={onPressLeft}>
          <MaterialCommunityIcons name="chevron-left" size={35} color={Colors.dot_selected} />
        </Touchable>
      )}
      <View style={styles.right}>
        {showButton ? (
          <FilledButton label={AppStrings.submit} style={styles.submit} onPress={onPressRight}>
            <AppTextView style={styles.title}>{AppStrings.submit}</AppTextView>
          </FilledButton>
        ) : (
          <Touchable label={AppStrings.next} style={[styles.circle, styles.next]} onPress={onPressRight}>
            <MaterialCommunityIcons name="chevron-right" size={35} color={Colors.white} />
          </Touchable>
        )}
      </View>
    </View>
  );
}

/**
 * The right part is positioned absolutely, which pins it to the edge with or without a previous
 * button. It adds no height to the row, so the minHeight of 50, equal to the circles, reserves the
 * room when it stands alone.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', minHeight: 50, marginVertical: 30 },
  right: { position: 'absolute', right: 0 },
  circle: { alignItems: 'center', justifyContent: 'center', width: 50, height: 50, borderRadius: 25 },
  previous: { borderWidth: 1, borderColor: Colors.dot_selected },
  next: { backgroundColor: Colors.primary },
  submit: { height: 45, paddingHorizontal: 16 },
  title: { fontSize: 16, color: Colors.white },
});
