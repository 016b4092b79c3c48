import { useState } from 'react';
import { AppStrings } from '@/core/strings/AppStrings';

/** Matches a letter or digit of another script. Signs such as "₹" don't count: the text is understood without them. */
const FOREIGN = /(?![A-Za-z0-9])[\p{L}\p{Nd}]/u;

const withoutBlanks = (text: string) => text.replaceAll(' ', '');

/**
 * The note for a text field that keeps only English letters. It appears when the field drops other letters, and stays
 * until the kept text changes. Blanks don't count as a change: they are also typed between words that are dropped.
 */
export function useDroppedLetters(value: string) {
  /** What the kept text was, without blanks, when letters were last dropped. */
  const [remainder, setRemainder] = useState<string>();
  const hasDropped = remainder === withoutBlanks(value);
  return {
    note: hasDropped ? AppStrings.invalid_text : '',
    /** Call this on each change with the typed text, and with what was kept of it. */
    compare(typed: string, kept: string): void {
      const words = withoutBlanks(kept);
      setRemainder(FOREIGN.test(typed) || (hasDropped && words === remainder) ? words : undefined);
    },
  };
}
