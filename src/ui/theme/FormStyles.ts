import { StyleSheet } from 'react-native';
import { Colors } from './Colors';

/** Styles of the job-post form. */
export const FormStyles = StyleSheet.create({
  jobTitle: { marginTop: 25, fontSize: 12, fontWeight: '500', color: Colors.text },
  progressContainer: { position: 'absolute', zIndex: 5 },
  mainContainer: { marginVertical: 20 },
  header: { marginTop: 5, fontSize: 14, fontWeight: '400', color: Colors.primary },
  counter: { fontSize: 12, fontWeight: '200', color: Colors.primary },
  contextMain: { flex: 1, marginHorizontal: 30, marginBottom: 30 },
  customerSupport: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 32,
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: '#CACACA',
    borderRadius: 3,
  },
  textTO: { marginHorizontal: 10, fontSize: 12, color: Colors.text },
});
