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
  /** Called with the chip's position, after its flag has changed. */
  onClick?: (position: number) => void;
  isSingleSelect?: boolean;
  title?: string;
  marginTop?: number;
  marginHorizontal?: number;
  fontSize?: number;
  titleFontSize?: number;
  titleFontWeight?: TextStyle['fontWeight'];
  errorText?: string;
  /** One chip may carry a tag. All chips leave room for it: nothing moves when `showTagFor` comes late. */
  showTag?: boolean;
  tagText?: string;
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
 * A titled group of chips. A tap changes the caller's own records, and a change of an observable
 * record is drawn at once, whoever made it; plain records are drawn anew when the caller is.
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
  // Loosely: one list's number is another one's text.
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
  // Wider than most chips: a tag doesn't wrap because its chip is narrow.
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
