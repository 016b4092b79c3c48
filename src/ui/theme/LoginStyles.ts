/*
 * Defines the styles of two groups of elements in one table: a dialog with its dimmed background,
 * and input fields with their links and errors. Two fragments hold what several entries share, so
 * that their look is changed in one place. `otpDialogMainView` fills its parent and centers the
 * box of `optDialogCenterView`, which is 300 points wide.
 */
import { StyleSheet } from 'react-native';
import { appFont } from './appFont';
import { Colors } from './Colors';

/**
 * `textOTP` and `textFP` are this same object, so an edit here changes both. For a difference
 * between them, spread it into a new object, as is done with `error`.
 */
const link = { fontSize: 12, fontWeight: '100', color: Colors.primary } as const;
/**
 * Spread into `textError`, which adds centering, and into `textUserNameError`, which adds a
 * vertical margin of 10.
 */
const error = { paddingRight: 5, fontSize: 12, color: Colors.error_red } as const;

/** Styles of the password fields and of the dialog for one-time codes. */
export const LoginStyles = StyleSheet.create({
  otpDialogMainView: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(52, 52, 52, 0.8)',
  },
  optDialogCenterView: {
    width: 300,
    paddingBottom: 10,
    borderWidth: 1,
    borderColor: Colors.text,
    borderRadius: 5,
    backgroundColor: Colors.white,
  },
  textEnterOTP: { marginTop: 10, fontSize: 18, fontWeight: '400', textAlign: 'center', color: Colors.text },
  viewOTPTextView: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', padding: 10 },
  inputOTP: { fontFamily: appFont, fontSize: 20, textAlign: 'center', color: Colors.text },
  textError: { ...error, textAlign: 'center' },
  viewResendOTP: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 40,
    marginTop: 5,
    padding: 10,
  },
  textLink: { fontSize: 12, color: Colors.primary },
  viewOTPCounter: {
    justifyContent: 'center',
    width: 40,
    height: 40,
    padding: 5,
    borderWidth: 1,
    borderColor: Colors.dot_selected,
    borderRadius: 20,
  },
  textCounter: { fontSize: 13, textAlign: 'center', color: Colors.text },
  closeIcon: { alignSelf: 'flex-end', marginRight: 10, padding: 10, fontSize: 12, color: Colors.text },

  itemStyle: { marginLeft: 0, marginTop: 0 },
  textUNandPWDPlaceHolder: { fontFamily: appFont, fontSize: 12, fontWeight: '100', color: Colors.text },
  textUNandPWD: { fontFamily: appFont, fontSize: 17, color: Colors.text },
  textUserNameError: { ...error, marginVertical: 10 },
  progressContainer: { position: 'absolute' },
  viewFP: { flexDirection: 'row', alignSelf: 'stretch', marginTop: 10 },
  textOTP: link,
  textFPContainer: { position: 'absolute', right: 0 },
  textFP: link,
});
