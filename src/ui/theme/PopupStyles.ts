import { StyleSheet } from 'react-native';
import { Colors } from './Colors';
import { Helpers } from './Helpers';

/** Popups that slide up from the bottom edge. */
export const PopupStyles = StyleSheet.create({
  mainView: { ...Helpers.fillCol, alignItems: 'baseline', backgroundColor: 'rgba(52, 52, 52, 0.8)' },
  bottomView: { position: 'absolute', bottom: 0, width: '100%', paddingVertical: 10, backgroundColor: Colors.white },
});
