import { showInitials } from '@/core/utility/labels';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';

/**
 * Initials in place of a picture. The more letters, the smaller they are, so that they fit into a circle of this width.
 */
export function Initials({ name, width }: { name?: string; width: number }) {
  const letters = showInitials(name);
  const fontSize = width / (letters.length > 3 ? letters.length + 0.5 : 3);
  return (
    <AppTextView numberOfLines={1} maxFontSizeMultiplier={1} style={{ fontSize, color: Colors.primary }}>
      {letters}
    </AppTextView>
  );
}
