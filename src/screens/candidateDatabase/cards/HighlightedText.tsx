/*
 * Shows a text and marks the parts of it that match the search box. The store's search text is
 * reduced to the part that matters for this text, and only that result reaches the render.
 */
import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';
import { holds } from '@/core/utility/holds';
import { parseJobText } from '@/ui/richText/textPieces';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { useDatabase } from '../DatabaseContext';

interface HighlightedTextProps extends TextProps {
  text: string;
}

/** Highlights the text of the search box. While somebody is typing, only texts that contain it are redrawn. */
export const HighlightedText = observer(function HighlightedText({ text, ...rest }: HighlightedTextProps) {
  const { search } = useDatabase();
  // For a text without a match, the result stays an empty string from one key press to the next,
  // so MobX has no reason to redraw it. `useMemo` keeps the same computed value between renders,
  // and a new text gets a new one.
  const found = useMemo(
    () =>
      computed(() => {
        // While "driver " is being typed, the space at the end doesn't end the match with
        // "driver".
        const sought = search.searchText?.trimEnd() ?? '';
        // Returns the search itself and not a boolean, because a longer search must redraw the
        // text with a longer highlight.
        return holds(text, sought) ? sought : '';
      }),
    [search, text],
  ).get();
  return (
    <AppTextView {...rest}>
      {found
        ? parseJobText(text, found).map(({ type, value }, position) => (
            <Text key={position} style={type === 'HIGHLIGHT' && styles.found}>
              {value}
            </Text>
          ))
        : text}
    </AppTextView>
  );
});

const styles = StyleSheet.create({ found: { backgroundColor: 'yellow' } });
