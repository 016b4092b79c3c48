import { StyleSheet } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface EditButtonProps {
  isEdited: boolean;
  /** Name of the card, for screen readers: the page has several of these buttons. */
  about: string;
  saveText?: string;
  onPress: () => void;
}

/** A card's button: "Edit", and while the card is being edited "Save". */
export function EditButton({ isEdited, about, saveText = 'Save', onPress }: EditButtonProps) {
  const text = isEdited ? saveText : 'Edit';
  return (
    <Touchable label={`${text}: ${about}`} style={[styles.button, isEdited && styles.save]} onPress={onPress}>
      <AppTextView style={[styles.text, isEdited && styles.saveText]}>{text}</AppTextView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 64,
    minHeight: 32,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: Colors.primary,
    borderRadius: 4,
    backgroundColor: Colors.white,
  },
  text: { fontSize: 13, fontWeight: 'bold', color: Colors.primary },
  save: { borderColor: Colors.successFill, backgroundColor: Colors.successFill },
  saveText: { color: Colors.white },
});
