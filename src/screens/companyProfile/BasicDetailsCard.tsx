/*
 * Shows a company's age, size, industry and GST number, and lets the employer edit them in place.
 * All values and the editing flag live in CompanyProfileStore, so the rows, the inputs and the
 * header button work on the same state without passing it around. The one flag switches all the
 * rows together between text and input. Inputs write to the store at each change, and the header
 * button then checks the GST number and saves.
 */
import { observer } from 'mobx-react-lite';
import type { ComponentProps, ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { showToast } from '@/core/showToast';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { isGSTNumber, staffSizes } from '@/stores/companyProfile/CompanyDetails';
import { CompanyProfileStore } from '@/stores/companyProfile/CompanyProfileStore';
import { ProfileIcon } from '@/ui/icons/ProfileIcon';
import { Colors } from '@/ui/theme/Colors';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { AppTextInputDisable } from '@/ui/widgets/AppTextInputDisable';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { DropDown } from '@/ui/widgets/DropDown';
import { Skeleton } from '@/ui/widgets/Skeleton';
import { EditButton } from './EditButton';
import { ProfileCard } from './ProfileCard';

/**
 * Label and value are the same text, so the store receives exactly what the employer has picked.
 */
const optionOf = (text: string) => ({ label: text, value: text });

const FIRST_YEAR = 1920;
/**
 * Both ends are included, hence the + 1: in 2024 the length is 2024 - 1920 + 1 = 105, from '1920'
 * to '2024'. The list is built at each render, so the current year is never fixed at start-up. The
 * years are strings, like the value they are matched with.
 */
const yearsUntilNow = () =>
  Array.from({ length: new Date().getFullYear() - FIRST_YEAR + 1 }, (_, index) => optionOf(`${FIRST_YEAR + index}`));

const EstablishedYearPicker = observer(function EstablishedYearPicker() {
  // The setter is taken off the store and called on its own, here and in the inputs below. It has
  // to stay bound to the store, or it would lose its this.
  const { establishedYear, setEstablishedYear } = useStore(CompanyProfileStore);
  return (
    <DropDown
      title={AppStrings.established_year}
      options={yearsUntilNow()}
      selected={establishedYear}
      placeholder={AppStrings.select}
      onChange={({ value }) => setEstablishedYear(value)}
    />
  );
});

const NoOfEmployeesPicker = observer(function NoOfEmployeesPicker() {
  const { noOfEmployees, setNoOfEmployees } = useStore(CompanyProfileStore);
  // staffSizes is shared with the store's side, so the picker offers no size that is unknown
  // there.
  return (
    <DropDown
      title={AppStrings.no_of_employees}
      options={staffSizes.map(optionOf)}
      selected={noOfEmployees}
      placeholder={AppStrings.select}
      onChange={({ value }) => setNoOfEmployees(value)}
    />
  );
});

const IndustryInput = observer(function IndustryInput() {
  const { industry_type, setIndustryType } = useStore(CompanyProfileStore);
  return <AppTextInput label={AppStrings.industry_type} value={industry_type} onChangeText={setIndustryType} />;
});

/**
 * A fixed number is shown in a disabled input even while the other fields are being edited, so
 * setGSTNumber cannot be reached from here.
 */
const GSTInput = observer(function GSTInput() {
  const { GSTNumber, isGSTNumberFixed, setGSTNumber } = useStore(CompanyProfileStore);
  const label = AppStrings.gst_number;
  return isGSTNumberFixed ? (
    <AppTextInputDisable label={label} value={GSTNumber} editable={false} />
  ) : (
    <AppTextInput label={label} value={GSTNumber} onChangeText={setGSTNumber} />
  );
});

interface FieldRowProps {
  icon: ComponentProps<typeof ProfileIcon>['name'];
  iconSize?: number;
  label: string;
  value: string;
  /** Shown instead of an empty value. */
  missing: string;
  /** The input by which the value is edited. */
  children: ReactNode;
}

/**
 * Chooses between three views: the input while editing, the value as text if there is one, and
 * otherwise a prompt such as "+ Add Established Year". The children are passed in at all times but
 * mounted only during editing, so an input's own state is gone once editing ends.
 */
const FieldRow = observer(function FieldRow({ icon, iconSize = 20, label, value, missing, children }: FieldRowProps) {
  const store = useStore(CompanyProfileStore);
  const edit = () => {
    // The flag belongs to the whole card: a tap on one prompt opens all four inputs, not just the
    // one in this row. Unlike the header button, this path logs no event.
    store.editCompanyDetails = true;
  };
  return (
    <View style={styles.row}>
      <View style={styles.icon}>
        <ProfileIcon name={icon} size={iconSize} color={Colors.primary} />
      </View>
      <AppTextView style={styles.label}>{label}:</AppTextView>
      <View style={styles.value}>
        {store.editCompanyDetails ? (
          children
        ) : value ? (
          <AppTextView>{value}</AppTextView>
        ) : (
          <AppTextView style={styles.missing} onPress={edit}>
            {missing}
          </AppTextView>
        )}
      </View>
    </View>
  );
});

const Fields = observer(function Fields() {
  // The store and AppStrings both have an industry_type, so the store's value is renamed to keep
  // it apart from the label.
  const { establishedYear, noOfEmployees, industry_type: industry, GSTNumber } = useStore(CompanyProfileStore);
  const { established_year, no_of_employees, industry_type, gst_number } = AppStrings;
  return (
    <>
      <FieldRow icon="ic_year" label={established_year} value={establishedYear} missing="+ Add Established Year">
        <EstablishedYearPicker />
      </FieldRow>
      <FieldRow icon="ic_emp" label={no_of_employees} value={noOfEmployees} missing={`+ Add ${no_of_employees}`}>
        <NoOfEmployeesPicker />
      </FieldRow>
      <FieldRow icon="ic_industry" label={industry_type} value={industry} missing={`+ ${industry_type}`}>
        <IndustryInput />
      </FieldRow>
      <FieldRow icon="ic_gst" iconSize={25} label={gst_number} value={GSTNumber} missing={`+ Add ${gst_number}`}>
        <GSTInput />
      </FieldRow>
    </>
  );
});

/** Age, size, industry and GST number. */
export const BasicDetailsCard = observer(function BasicDetailsCard() {
  const store = useStore(CompanyProfileStore);
  const { editCompanyDetails, skeletonLoad } = store;
  // One button does both jobs: the first press starts editing, the next one saves. The GST number
  // is read from the store at the moment of the press, so the check applies to the latest input.
  const onPress = () => {
    if (!editCompanyDetails) {
      store.editCompanyDetails = true;
      AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_EDIT_COMPANY_DETAILS);
    } else if (isGSTNumber(store.GSTNumber)) {
      // The handler does not end editing itself; it leaves the flag to the store.
      void store.saveCompanyDetails();
    } else {
      // After an invalid number the card stays in editing mode with everything typed so far. The
      // keyboard is put away so that it does not cover the message.
      Keyboard.dismiss();
      showToast('Please enter a valid GST number');
    }
  };
  // This return comes after the hooks, so their order is the same with and without the skeleton.
  // The four bars stand for the four rows of Fields. The card has no edit button yet, so editing
  // cannot start from here before the values have arrived.
  if (skeletonLoad) {
    return (
      <ProfileCard>
        {[0, 1, 2, 3].map((bar) => (
          <Skeleton key={bar} width="100%" height={30} />
        ))}
      </ProfileCard>
    );
  }
  return (
    <ProfileCard
      title={AppStrings.basic_details}
      control={<EditButton isEdited={editCompanyDetails} about={AppStrings.basic_details} onPress={onPress} />}
    >
      <Fields />
    </ProfileCard>
  );
});

/**
 * A row fits on one line from a width of 296: icon 25, label 90 and value 165, plus two gaps of 8.
 * Below that the value wraps and grows to fill its own line.
 */
const styles = StyleSheet.create({
  // On a narrow screen the value goes below its label, so that a whole GST number can be seen.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, minHeight: 32 },
  icon: { alignItems: 'center', width: 25 },
  label: { flexGrow: 1, flexBasis: 90, fontSize: 13, fontWeight: 'bold', color: Colors.text_dark },
  value: { flexGrow: 1, flexBasis: 165 },
  missing: { paddingVertical: 6, color: Colors.primary },
});
