/*
 * Draws a card that leads to the company profile when pressed. It takes no props and keeps no
 * state, so the same list can hold it twice, as happens with four or more job posts.
 */
import { StyleSheet } from 'react-native';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { AppStrings } from '@/core/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

/** Card between the job posts that opens the company profile. */
export const ProfileCompletionCard = () => (
  <Touchable style={styles.card} onPress={() => navigation.navigate(RouteNames.CompanyProfile)}>
    <AppTextView style={styles.text}>{AppStrings.complete_your_profile_to_increase_visibility}</AppTextView>
    <AppTextView style={styles.tag}>New</AppTextView>
  </Touchable>
);

/**
 * The text takes all the width that the tag leaves and wraps within it, so a long translation does
 * not push the tag off the card.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 10,
    marginHorizontal: 10,
    padding: 12,
    borderRadius: 5,
    backgroundColor: Colors.white,
    boxShadow: '0 1px 2px rgba(0, 0, 0, 0.2)',
  },
  text: { flex: 1, fontSize: 13, color: Colors.primary },
  tag: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 3,
    fontSize: 11,
    color: Colors.white,
    backgroundColor: Colors.successFill,
  },
});
