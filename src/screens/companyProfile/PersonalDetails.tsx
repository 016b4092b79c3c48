/*
 * Shows the contact data of the signed-in employer, for reading only. Unlike the other cards of
 * the profile, it takes its data from LoginModel and not from CompanyProfileStore, so it has no
 * loading state of its own.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { LoginModel } from '@/core/session/LoginModel';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ProfileCard } from './ProfileCard';

/** Name, phone number and mail address of the employer who is signed in. */
export const PersonalDetails = observer(function PersonalDetails() {
  // The username doubles as the phone number and is drawn beside the phone icon.
  const { contact_person, username, email } = LoginModel.data;
  // Without a title, ProfileCard leaves out its head row, so the name is the first line.
  return (
    <ProfileCard>
      <AppTextView style={styles.name}>{contact_person}</AppTextView>
      <View style={styles.contacts}>
        <View style={styles.contact}>
          <MaterialCommunityIcons name="phone" size={16} color={Colors.text} />
          <AppTextView style={styles.text}>{username}</AppTextView>
        </View>
        <View style={styles.contact}>
          <MaterialCommunityIcons name="email" size={16} color={Colors.text} />
          <AppTextView style={styles.text}>{email}</AppTextView>
        </View>
      </View>
    </ProfileCard>
  );
});

/**
 * When phone number and mail address don't fit side by side, the second wraps to a new line.
 */
const styles = StyleSheet.create({
  name: { fontSize: 22, fontWeight: 'bold', color: Colors.text_dark },
  contacts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 10 },
  contact: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { fontSize: 13 },
});
