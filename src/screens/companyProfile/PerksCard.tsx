/*
 * Shows the company's perks as a text or, while they are edited, as chips with a free text field.
 * The store's showPerkSavedView decides between the two and also sets the button's label and
 * action. Saving goes through callAddPerks, and a spinner takes the button's place while
 * isAddPerksAPIBeingCalled is set.
 */
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { CompanyProfileStore } from '@/stores/companyProfile/CompanyProfileStore';
import { ProfileIcon } from '@/ui/icons/ProfileIcon';
import { Colors } from '@/ui/theme/Colors';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Chips } from '@/ui/widgets/Chips';
import { Skeleton } from '@/ui/widgets/Skeleton';
import { EditButton } from './EditButton';
import { ProfileCard } from './ProfileCard';

/** What the company offers beside the salary. */
export const PerksCard = observer(function PerksCard() {
  const store = useStore(CompanyProfileStore);
  const { skeletonLoad, showPerkSavedView, isAddPerksAPIBeingCalled, perkText, perksAndBenefits, otherBenefits } =
    store;
  const title = AppStrings.perks_and_benefits;
  // Returns before the button is built, so editing can't start until the profile has loaded.
  if (skeletonLoad) {
    return (
      <ProfileCard title={title}>
        <Skeleton width="100%" height={30} />
      </ProfileCard>
    );
  }
  // Opening the editor only flips the flag. Saving doesn't flip it back here, so returning to the
  // text is left to callAddPerks.
  const press = () => {
    if (showPerkSavedView) store.showPerkSavedView = false;
    else void store.callAddPerks();
  };
  // Since the spinner replaces the button, a second press can't start another save during the
  // first.
  return (
    <ProfileCard
      icon={<ProfileIcon name="ic_benefit" size={30} color={Colors.primary} />}
      title={title}
      control={
        isAddPerksAPIBeingCalled ? (
          <ActivityIndicator accessibilityLabel="Saving" color={Colors.primary} />
        ) : (
          <EditButton isEdited={!showPerkSavedView} about={title} saveText={AppStrings.save} onPress={press} />
        )
      }
    >
      {showPerkSavedView ? (
        <AppTextView style={styles.text}>{perkText}</AppTextView>
      ) : (
        <Chips data={perksAndBenefits} marginTop={0} fontSize={12} />
      )}
      {!showPerkSavedView && (
        <AppTextInput
          isMultiLine
          placeholder="Other Benefits"
          inputHeight={70}
          value={otherBenefits}
          onChangeText={(text) => {
            // Each keystroke goes to the store, so callAddPerks finds the current text there
            // without being passed it.
            store.otherBenefits = text;
          }}
        />
      )}
    </ProfileCard>
  );
});

const styles = StyleSheet.create({ text: { color: Colors.text_dark } });
