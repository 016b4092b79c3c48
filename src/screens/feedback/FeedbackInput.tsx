import { type StyleProp, StyleSheet, TextInput, type TextStyle } from 'react-native';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';

interface FeedbackInputProps {
  value: string;
  placeholder: string;
  /** The look of the frame. */
  style: StyleProp<TextStyle>;
  onChangeText: (text: string) => void;
}

/** Room for the employer's own words. */
export const FeedbackInput = ({ style, ...text }: FeedbackInputProps) => (
  <TextInput
    multiline
    numberOfLines={4}
    accessibilityLabel="Your feedback"
    placeholderTextColor={Colors.textLight}
    style={[styles.input, style]}
    {...text}
  />
);

const styles = StyleSheet.create({
  input: {
    height: 80,
    marginTop: 8,
    padding: 10,
    borderWidth: 1,
    fontFamily: appFont,
    fontSize: 15,
    textAlignVertical: 'top',
    color: Colors.greyText,
  },
});
