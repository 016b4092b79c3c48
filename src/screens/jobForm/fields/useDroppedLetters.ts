import { useState } from 'react';
import { AppStrings } from '@/core/strings/AppStrings';
import { isASCII } from '@/core/utility/values';

const withoutBlanks = (text: string) => text.replaceAll(' ', '');

/**
 * The note under a field that drops Hindi or Tamil letters while they are typed. It stays until the field holds other
 * words: the blanks between dropped words don't take it away.
 */
export function useDroppedLetters(value: string) {
  /** The field's text, without blanks, when letters were dropped last. */
  const [remainder, setRemainder] = useState<string>();
  const hasDropped = remainder === withoutBlanks(value);
  return {
    note: hasDropped ? AppStrings.invalid_text : '',
    /** Takes the typed text, and what the field has kept of it. */
    compare(typed: string, kept: string): void {
      const words = withoutBlanks(kept);
      const isDropping = typed !== '' && !isASCII(typed);
      setRemainder(isDropping || (hasDropped && words === remainder) ? words : undefined);
    },
  };
}
