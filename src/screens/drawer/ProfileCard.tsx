/*
 * Draws the employer's card from the profile it is given and holds no state. With a picture path
 * it shows the picture, otherwise the initials of the company in a circle of the same size. Below
 * the texts runs a thin bar whose filled part is the profile's progress in percent. The whole card
 * is a single button, so a tap on the bar works as well.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { ProfileInfo } from '@/core/session/LoginData';
import { AppStrings } from '@/core/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Initials } from '@/ui/widgets/Initials';

/**
 * Used for the width and height of the picture, for the initials and, halved, for the corner
 * radius. With 60 the radius is 30, which makes a full circle, so a new size needs changing only
 * here.
 */
const PICTURE = 60;

/** Name and contacts of the signed-in employer, with the progress of the company profile. A tap opens that profile. */
export function ProfileCard({ profile }: { profile: ProfileInfo }) {
  // Navigates first and then closes the menu, so the company profile is already requested when the
  // menu goes.
  const open = () => {
    navigation.navigate(RouteNames.CompanyProfile);
    navigation.closeDrawer();
  };

  return (
    <Pressable accessibilityRole="button" accessibilityLabel={AppStrings.company_profile} onPress={open}>
      <View style={styles.card}>
        {profile.profile_pic_path ? (
          <Image source={{ uri: profile.profile_pic_path }} style={styles.avatar} blurRadius={1} />
        ) : (
          <View style={[styles.avatar, styles.initials]}>
            <Initials name={profile.company_name} width={PICTURE} />
          </View>
        )}
        <View style={styles.lines}>
          <AppTextView style={styles.company}>{profile.company_name}</AppTextView>
          <AppTextView style={styles.line}>{profile.employer_name}</AppTextView>
          <AppTextView style={styles.line}>{profile.phone_no}</AppTextView>
          <AppTextView style={styles.line}>{profile.email_id}</AppTextView>
        </View>
      </View>
      <View style={styles.track}>
        <View style={[styles.progress, { width: `${profile.progress ?? 0}%` }]} />
      </View>
    </Pressable>
  );
}

/**
 * The track spans the full width and the coloured part lies inside it. A progress of 40 becomes
 * the width "40%", and a missing one "0%". The value is used as it comes, so it has to be a
 * percentage from 0 to 100.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', padding: 16 },
  avatar: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
  initials: { borderWidth: 1, borderColor: Colors.primary, alignItems: 'center', justifyContent: 'center' },
  lines: { flex: 1, marginLeft: 14 },
  company: { fontSize: 17, fontWeight: '700', color: Colors.text_dark },
  line: { fontSize: 13, marginTop: 2 },
  track: { height: 3, backgroundColor: Colors.label_bg },
  progress: { height: 3, backgroundColor: Colors.chipGreen },
});
