/*
 * Renders one row per item and reports the position of the tapped one. The selection isn't kept
 * here: isSelected arrives with the data, sets the look of the row and gives it the layout handler
 * that scrolls to it.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/platform/ScrollView';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { type ChipItem } from './choiceRecords';
import { Touchable } from './Touchable';

/**
 * The title is also the React key of its row, so it has to be unique within a list.
 */
export type PickListItem = Pick<ChipItem, 'title' | 'isSelected'>;

interface PickListProps {
  data: PickListItem[];
  /** Called with the position of the tapped row. */
  onPick: (position: number) => void;
}

/** A list in a sheet, from which one row can be chosen. It opens scrolled to the selected row. */
export function PickList({ data, onPick }: PickListProps) {
  // Used by the selected row once its layout is known. It scrolls to one row height above that
  // row, so the row before it stays in view: a y of 200 and a height of 40 give 160.
  const list = useRef<ScrollView>(null);
  return (
    <ScrollView ref={list} style={styles.list}>
      {data.map(({ title, isSelected }, position) => (
        <View
          key={title}
          onLayout={
            isSelected
              ? ({ nativeEvent: { layout } }) =>
                  list.current?.scrollTo({ y: layout.y - layout.height, animated: false })
              : undefined
          }
        >
          <Touchable label={title} selected={isSelected} style={styles.row} onPress={() => onPick(position)}>
            <AppTextView style={[styles.title, isSelected && styles.selectedTitle]}>{title}</AppTextView>
          </Touchable>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * A flexGrow of 0 keeps a short list from stretching beyond its rows.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, marginTop: 10 },
  row: { paddingVertical: 11 },
  title: { fontSize: 17, fontWeight: '300' },
  selectedTitle: { fontWeight: '600', color: Colors.primary },
});
