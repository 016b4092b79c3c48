import type { View } from 'react-native';

/** Returns a `ref` for a slider. It tells screen readers the values, which the slider itself does only on a phone. */
export const sliderValues =
  (values: readonly number[], [least, most]: readonly [number, number]) =>
  (slider: View | null): void => {
    const thumbs = (slider as unknown as HTMLElement | null)?.querySelectorAll('[role="slider"]') ?? [];
    thumbs.forEach((thumb, position) => {
      const told = { valuenow: values[position], valuemin: least, valuemax: most };
      for (const [name, value] of Object.entries(told)) thumb.setAttribute(`aria-${name}`, String(value));
    });
  };
