import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

const around = (side: number) => Math.max(0, (44 - side) / 2);

/** Uses `hitSlop`: on a phone, a child that is larger than its button gets no touches outside the button. */
export function useTapArea() {
  const [{ width, height }, setSize] = useState({ width: 44, height: 44 });
  const [horizontal, vertical] = [around(width), around(height)];
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (around(layout.width) !== horizontal || around(layout.height) !== vertical) setSize(layout);
  };
  const hitSlop = { top: vertical, bottom: vertical, left: horizontal, right: horizontal };
  return { properties: { hitSlop, onLayout }, area: null };
}
