import { runInAction } from 'mobx';
import { Observer } from 'mobx-react-lite';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { FormStyles } from '@/ui/theme/FormStyles';
import { AppTextView } from './AppTextView';
import { Choice } from './Choice';
import { type ChipItem } from './choiceRecords';
import { ErrorText } from './ErrorText';
import { Question } from './Question';

interface ChipsProps {
  data?: ChipItem[];
  /** Called with the chip's position, after its `isSelected` has changed. */
  onClick?: (position: number) => void;
  isSingleSelect?: boolean;
  title?: string;
  marginTop?: number;
  marginHorizontal?: number;
  fontSize?: number;
  titleFontSize?: number;
  titleFontWeight?: TextStyle['fontWeight'];
  errorText?: string;
  /** Whether one chip can have a tag. Space for it is reserved, since `showTagFor` may be loaded later. */
  showTag?: boolean;
  tagText?: string;
  /** Key of the chip with the tag. */
  showTagFor?: string | number;
}

function toggle(items: ChipItem[], chosen: ChipItem, isSingleSelect: boolean) {
  const isSelected = !chosen.isSelected;
  runInAction(() => {
    if (isSingleSelect) for (const item of items) item.isSelected = false;
    chosen.isSelected = isSelected;
  });
}

/**
 * A group of chips with a title. A tap changes `isSelected` of the given objects. If they are observable, the chips
 * render again by themselves; otherwise the caller has to.
 */
export function Chips({
  data = [],
  onClick,
  isSingleSelect = false,
  title,
  marginTop = 25,
  marginHorizontal = 0,
  fontSize = 10,
  titleFontSize = 12,
  titleFontWeight = '500',
  errorText = '',
  showTag = false,
  tagText = 'Relevant',
  showTagFor,
}: ChipsProps) {
  const titleStyle = {
    marginTop,
    marginBottom: showTag ? 10 : 5,
    fontSize: titleFontSize,
    fontWeight: titleFontWeight,
  };
  // Compared with "==", because keys can be numbers in one list and texts in another.
  const isTagged = ({ key }: ChipItem) => showTag && showTagFor != null && key == showTagFor;

  return (
    <View style={{ marginHorizontal }}>
      <AppTextView style={[FormStyles.jobTitle, titleStyle]}>{title}</AppTextView>
      <Question title={title} hasOneAnswer={isSingleSelect} style={styles.chips}>
        <Observer>
          {() =>
            data.map((item, position) => (
              <Choice
                key={position}
                role={isSingleSelect ? 'radio' : 'checkbox'}
                label={isTagged(item) ? `${item.title}, ${tagText}` : item.title}
                selected={item.isSelected}
                style={[
                  styles.chip,
                  showTag && styles.roomForTag,
                  isTagged(item) && styles.taggedChip,
                  item.isSelected && styles.selectedChip,
                ]}
                onPress={() => {
                  toggle(data, item, isSingleSelect);
                  onClick?.(position);
                }}
              >
                <AppTextView style={[{ fontSize: fontSize || 10 }, item.isSelected && styles.selectedText]}>
                  {item.title}
                </AppTextView>
                {isTagged(item) && (
                  <View pointerEvents="none" style={styles.tagPlace}>
                    <View style={styles.tag}>
                      <AppTextView style={styles.tagText}>{tagText}</AppTextView>
                    </View>
                  </View>
                )}
              </Choice>
            ))
          }
        </Observer>
      </Question>
      {errorText !== '' && <ErrorText errorText={errorText} />}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end' },
  chip: {
    maxWidth: '100%',
    marginTop: 5,
    marginRight: 10,
    marginBottom: 1,
    paddingHorizontal: 10,
    paddingVertical: 13,
    borderWidth: 1,
    borderColor: Colors.text,
    borderRadius: 15,
    backgroundColor: Colors.white,
  },
  roomForTag: { marginTop: 10 },
  taggedChip: { zIndex: 1 },
  selectedChip: { borderColor: Colors.primary, backgroundColor: Colors.primary },
  selectedText: { color: Colors.white },
  // Wider than most chips, so that the tag on a narrow chip doesn't wrap.
  tagPlace: { position: 'absolute', top: -8, left: 3, width: 150, flexDirection: 'row' },
  tag: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: Colors.relevant,
    borderRadius: 15,
    backgroundColor: Colors.white,
  },
  tagText: { fontSize: 9, color: 'green' },
});
