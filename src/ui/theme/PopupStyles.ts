import { StyleSheet } from 'react-native';
import { Colors } from './Colors';
import { Helpers } from './Helpers';

/** Styles of popups that slide up from the bottom edge. No screen uses them: `SheetWindow` draws these popups. */
export const PopupStyles = StyleSheet.create({
  mainView: { ...Helpers.fillCol, alignItems: 'baseline', backgroundColor: 'rgba(52, 52, 52, 0.8)' },
  bottomView: { position: 'absolute', bottom: 0, width: '100%', paddingVertical: 10, backgroundColor: Colors.white },
});
