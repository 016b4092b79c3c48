import { type Ref, useImperativeHandle, useRef } from 'react';
import { type ScrollViewProps, TextInput, type View } from 'react-native';
import { ScrollView } from './ScrollView';

/** Pixels kept free above and below the focused field. Below it stands its error message, or the button. */
const ABOVE = 16;
const BELOW = 120;

/** Scrolls the focused field into view together with what follows it. Android itself shows only the field. */
export function FieldScrollView({ ref, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null!);
  useImperativeHandle(ref, () => scroll.current!);

  const showField = () => {
    const field = TextInput.State.currentlyFocusedInput();
    const view = scroll.current?.getNativeScrollRef();
    if (!field || !view || !content.current) return;
    // For a field outside this view, `measureLayout` doesn't call back.
    field.measureLayout(content.current, (_left, place) =>
      view.measureInWindow((_x, top, _width, room) =>
        field.measureInWindow((_fieldX, fieldTop, _fieldWidth, height) => {
          const above = fieldTop - top;
          const missing = Math.min(above - ABOVE, above + height + BELOW - room);
          if (missing > 0) scroll.current?.scrollTo({ y: place - above + missing });
        }),
      ),
    );
  };

  return (
    <ScrollView
      {...props}
      ref={scroll}
      innerViewRef={content}
      onFocus={showField}
      // The view gets smaller when the keyboard opens.
      onLayout={(event) => {
        props.onLayout?.(event);
        showField();
      }}
    />
  );
}
