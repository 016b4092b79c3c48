import { type Ref, useImperativeHandle, useRef } from 'react';
import { type ScrollViewProps, TextInput, type View } from 'react-native';
import { ScrollView } from './ScrollView';

/** Room around the field: below it there may be an error, or the button. */
const ABOVE = 16;
const BELOW = 120;

/** Shows the field that somebody writes in, with what follows it. Android by itself brings no more than the field into view. */
export function FieldScrollView({ ref, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null!);
  useImperativeHandle(ref, () => scroll.current!);

  const showField = () => {
    const field = TextInput.State.currentlyFocusedInput();
    const view = scroll.current?.getNativeScrollRef();
    if (!field || !view || !content.current) return;
    // Of a field elsewhere there is no answer.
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
      // Another field has the focus.
      onFocus={showField}
      // The keyboard has come.
      onLayout={(event) => {
        props.onLayout?.(event);
        showField();
      }}
    />
  );
}
