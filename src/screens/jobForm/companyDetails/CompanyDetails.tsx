/*
 * Collects the company's name, contact person, email, phone, WhatsApp answer and address, then
 * submits the form. The fields share the form store instead of passing values to each other.
 * Opening the step first reports the landing and fills in what is already known; Submit then
 * reports the tap, saves, and scrolls to the first error if there is one.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { isPhoneNumber, phoneDigits } from '@/core/utility/phoneNumber';
import { FormController } from '@/stores/jobForm/FormController';
import { withPlainSigns } from '@/stores/jobForm/inputCleaners';
import type { JobPost } from '@/stores/jobForm/jobPost';
import { isEmail } from '@/stores/jobForm/rules/company';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { PrevNextButtons } from '@/ui/widgets/PrevNextButtons';
import { useFirstError } from '../fields/FormPage';
import { FormTextField } from '../fields/FormTextField';
import { PickedField } from '../fields/PickedField';
import { type FormOrigin, reportLanding } from '../fields/reportLanding';
import { NOT_SELECTED, WhatsappQuestion } from './WhatsappQuestion';

const events = FeatureAnalyticsEvents.job_post_form.company_details;

/** Debounce time (ms) of the submit button. Only the first of several quick taps submits. */
const SUBMIT_DEBOUNCE = 300;

/** The contact number, which is locked if it was verified at the sign-in. */
const PhoneField = observer(function PhoneField() {
  const { formInputJson, formInputError } = useStore(FormController);
  const texts = { title: AppStrings.phone_number, placeholder: '98xxxxxxxx' };
  // This branch only displays the number in the record. `CompanyDetails` copies the verified
  // number there when it opens, so both have to use the same constant.
  if (AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER) {
    return (
      <>
        <PickedField
          {...texts}
          value={formInputJson.phone_no}
          error="companyNumberError"
          errorText={formInputError.companyNumberError}
        />
        <AppTextView style={styles.note}>Phone number can be changed later</AppTextView>
      </>
    );
  }
  return (
    <FormTextField
      {...texts}
      field="phone_no"
      error="companyNumberError"
      event={events.text_change_phone_number_on_jpf}
      keyboardType="number-pad"
      clean={phoneDigits}
      isValid={isPhoneNumber}
    />
  );
});

/** The stored answer to the WhatsApp question, or null if there is none. */
const whatsappAnswerIn = ({ whatsapp_no }: JobPost): boolean | null =>
  whatsapp_no ? whatsapp_no !== NOT_SELECTED : null;

/** Step 3: company and contact details. */
export function CompanyDetails({ origin }: { origin: FormOrigin }) {
  // This component isn't an observer, unlike the fields in it. It reads changing values of the
  // store only in its handlers, so typing doesn't draw the whole step again.
  const form = useStore(FormController);
  const showFirstError = useFirstError();
  // Time of the last tap on Submit. Starting at minus infinity lets the first tap through at any
  // time; with 0, a tap within the first 300 ms of the clock would be swallowed.
  const tappedAt = useRef(-Infinity);

  useOnMount(() => {
    const { formInputJson: record, jobPostSessionId } = form;
    AppAnalytics.sendEventToMetabase(AnalyticsEvents.LAND_ON_COMPANY_DETAILS_MB, { jobPostSessionId });
    reportLanding(form, origin, {
      newEmployer: AnalyticsEvents.LAND_ON_COMPANY_DETAIL_AS_NEW_USER,
      employer: AnalyticsEvents.LAND_ON_COMPANY_DETAIL_AS_EXISITING_USER,
      fromBottomBar: AnalyticsEvents.LAND_ON_CD_FROM_BB,
      fromEdit: AnalyticsEvents.LAND_ON_CD_FROM_EDIT,
      otherwise: AnalyticsEvents.LAND_ON_CD_FROM_FAQ,
    });
    // `??=` fills in only a missing answer. A "No" is stored as false and stays, and so does a
    // "Yes" whose number was deleted meanwhile, although the record alone would then look
    // unanswered.
    form.whatsappSelected ??= whatsappAnswerIn(record);
    const verified = AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER;
    // The verified number replaces whatever number the record held, for example one from an
    // earlier draft.
    if (verified) record.phone_no = verified;
  });

  // Both events are sent before saving, so a submission that is refused is reported as well.
  const submit = () => {
    const { formInputJson: record, jobPostSessionId } = form;
    const attributes = { phone_no: record.phone_no, jobPostSessionId };
    AppAnalytics.sendEventToMetabase(AnalyticsEvents.CLICK_SUBMIT_BUTTON_JP, attributes);
    AppAnalytics.logEvent(
      origin.fromCreateUser ? AnalyticsEvents.NEW_USER_CLICK_SUBMIT : AnalyticsEvents.EXISTING_USER_CLICK_SUBMIT,
      attributes,
    );
    form.saveAndMoveNext(4, origin.fromCreateUser);
    // Needs no check of whether the save was refused: it waits until messages are drawn, and does
    // nothing if no field on the page has an error.
    showFirstError();
  };
  // Lets a tap through only if more than 300 ms have passed since the previous one.
  // `performance.now` is used because it doesn't jump when the device's clock is changed.
  const submitOnce = () => {
    const isFirst = performance.now() - tappedAt.current > SUBMIT_DEBOUNCE;
    // Ignored taps are recorded too, so each one restarts the wait. With taps at 0, 200 and 400 ms
    // only the first submits, because the third comes just 200 ms after the second.
    tappedAt.current = performance.now();
    if (isFirst) submit();
  };

  // The email is trimmed on each change, which suits a value without spaces. In a name or an
  // address this would remove the space before the next word could be typed. The address also
  // calls `callSaveFormLead` while it is typed, without waiting for Submit.
  return (
    <>
      <FormTextField
        field="company_name"
        error="companyNameError"
        event={events.text_change_name_of_the_company_on_jpf}
        title={AppStrings.name_of_my_company}
        placeholder="XYZ"
        isPlain
      />
      <FormTextField
        field="contact_person"
        error="contactNameError"
        event={events.text_change_contact_person_on_jpf}
        title={AppStrings.contact_person}
        placeholder="Ram"
        isPlain
      />
      <FormTextField
        field="email"
        error="emailIdError"
        event={events.text_change_email_id_on_jpf}
        title={AppStrings.email_id}
        placeholder="abc@de.fg"
        keyboardType="email-address"
        clean={(text) => withPlainSigns(text).trim()}
        isValid={isEmail}
      />
      <PhoneField />
      <WhatsappQuestion />
      <FormTextField
        field="address"
        error="addressError"
        event={events.text_change_company_address_on_jpf}
        title={AppStrings.my_company_address}
        isMultiLine
        inputHeight={80}
        isPlain
        onTyping={() => form.callSaveFormLead()}
      />
      <View style={styles.notice}>
        <MaterialCommunityIcons name="alert" size={24} color={Colors.yellow} />
        <AppTextView style={styles.noticeText}>
          {AppStrings.asking_job_seeker_for_any_kind_of_payment_is_strictly_prohibited}
        </AppTextView>
      </View>
      <PrevNextButtons showButton onPressLeft={() => form.togglePosition(2)} onPressRight={submitOnce} />
    </>
  );
}

const styles = StyleSheet.create({
  note: { marginTop: 4, fontSize: 11, color: Colors.txt_green },
  notice: { flexDirection: 'row', alignItems: 'center', marginTop: 25 },
  noticeText: { marginLeft: 10, fontSize: 12, fontWeight: 'bold' },
});
