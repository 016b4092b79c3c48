import { StyleSheet } from 'react-native';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';

/** Styles that the fields of the sign-in screens share. */
export const inputStyles = StyleSheet.create({
  label: { fontSize: 14, fontWeight: '500', color: Colors.greyText },
  frame: {
    marginTop: 8,
    borderWidth: 1,
    borderColor: Colors.borderLightGrey,
    borderRadius: 5,
  },
  input: {
    minHeight: 48,
    fontFamily: appFont,
    fontSize: 16,
    color: Colors.primaryNew,
  },
  error: { minHeight: 14, marginTop: 2, fontSize: 10, color: Colors.red },
});
