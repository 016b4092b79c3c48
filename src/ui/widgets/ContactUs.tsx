import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { useSupportNumber } from '@/ui/useSupportNumber';
import { AppTextView } from './AppTextView';
import { SupportContacts } from './SupportContacts';

/** A card at the end of a page with the contacts of the support desk. `source` names the page in analytics. */
export function ContactUs({ source }: { source: string }) {
  const supportNumber = useSupportNumber();
  return (
    <View style={styles.card}>
      <AppTextView accessibilityRole="header" style={styles.heading}>
        Need help? Contact us.
      </AppTextView>
      <SupportContacts source={source} supportNumber={supportNumber} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16 },
  heading: { marginBottom: 12, fontSize: 16, fontWeight: '700', color: Colors.primaryNew },
});
