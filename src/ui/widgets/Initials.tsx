import { showInitials } from '@/core/utility/labels';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';

/** Stands for a picture, in a circle of this width: more letters are smaller ones. */
export function Initials({ name, width }: { name?: string; width: number }) {
  const letters = showInitials(name);
  const fontSize = width / (letters.length > 3 ? letters.length + 0.5 : 3);
  return (
    <AppTextView numberOfLines={1} maxFontSizeMultiplier={1} style={{ fontSize, color: Colors.primary }}>
      {letters}
    </AppTextView>
  );
}
