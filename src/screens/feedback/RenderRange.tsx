/*
 * Draws the options of a question side by side as icons with captions, and reports a tap by
 * handing the whole option to onPressHandler. Once a chosenOption is given, it draws that icon
 * alone, highlighted and no longer tappable.
 */
import { StyleSheet, View } from 'react-native';
import type { NpsResponseOption } from '@/api/endpoints/feedback';
import { ServedPicture } from '@/ui/icons/ServedPicture';
import { Colors } from '@/ui/theme/Colors';
import { useColumnWidth } from '@/ui/theme/column';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface RenderRangeProps {
  options: NpsResponseOption[];
  onPressHandler: (option: NpsResponseOption) => void;
  /** Shown alone, in place of the scale, while its reasons are asked for. */
  chosenOption?: NpsResponseOption;
}

/** A rating scale of icons. */
export function RenderRange({ options, onPressHandler, chosenOption }: RenderRangeProps) {
  // The hook is called before the early return, because React needs the same hooks whether or not
  // an option is chosen.
  const width = useColumnWidth();
  if (chosenOption) {
    return (
      <View style={styles.row}>
        <View accessible accessibilityLabel={chosenOption.response_constant} style={[styles.tile, styles.chosen]}>
          <ServedPicture address={chosenOption.response_icon} size={45} />
        </View>
      </View>
    );
  }
  // All columns get an equal share of the width left after 40 points, which matches the padding of
  // 20 on both sides of the sheet in NPSV2. A width of 360 with five options gives 320 / 5 = 64
  // each. With no options the quotient is never used.
  const column = { width: (width - 40) / options.length };
  return (
    <View style={styles.row}>
      {options.map((option) => (
        <Touchable
          key={option.response_id}
          label={option.response_constant}
          style={{ ...styles.column, ...column }}
          onPress={() => onPressHandler(option)}
        >
          <View style={styles.tile}>
            <ServedPicture address={option.response_icon} size={45} />
          </View>
          <AppTextView style={styles.caption}>{option.response_constant}</AppTextView>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The tile has a transparent border from the start, so colouring it for the chosen option does not
 * change its size.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', marginTop: 16 },
  column: { alignItems: 'center' },
  tile: { padding: 5, borderWidth: 1, borderColor: Colors.transparent, borderRadius: 8 },
  chosen: { borderColor: Colors.primaryNew, backgroundColor: Colors.lightBrandBlue },
  caption: { marginTop: 6, fontSize: 12, textAlign: 'center', color: Colors.greyText },
});
