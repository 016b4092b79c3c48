/*
 * Wraps a text input of several lines in the look shared by the feedback forms, with the text held
 * by the caller.
 */
import { type StyleProp, StyleSheet, TextInput, type TextStyle } from 'react-native';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';

interface FeedbackInputProps {
  value: string;
  placeholder: string;
  editable: boolean;
  style: StyleProp<TextStyle>;
  onChangeText: (text: string) => void;
}

/**
 * style is separated from the other props, because the spread comes last and would otherwise
 * replace the merged style with the caller's alone.
 */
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
