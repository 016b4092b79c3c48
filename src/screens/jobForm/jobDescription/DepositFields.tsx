import { observer } from 'mobx-react-lite';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { numberOnlyInput } from '@/stores/jobForm/inputCleaners';
import type { Charges } from '@/stores/jobForm/jobPost';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { FormChips } from '../fields/FormChips';
import { FieldPlace } from '../fields/FormPage';
import { reportOnForm } from '../fields/reportOnForm';

const events = FeatureAnalyticsEvents.job_post_form.job_description;

const DepositTerms = observer(function DepositTerms() {
  const { formInputJson: record, formInputError: errors } = useStore(FormController);
  const { amount = '', purpose = '' } = record.additional_charges;
  const change = (terms: Charges) => {
    record.additional_charges = { ...record.additional_charges, ...terms };
  };
  return (
    <>
      <FieldPlace errors={['additionalDepositAmountError']}>
        <AppTextInput
          title="Deposit Amount *"
          placeholder="Eg. 500"
          keyboardType="number-pad"
          borderStyle="BORDER"
          inputHeight={44}
          value={amount}
          errorText={errors.additionalDepositAmountError}
          onChangeText={(text) => {
            reportOnForm(events.text_change_deposit_amount_on_jpf);
            change({ amount: numberOnlyInput(text) });
            errors.additionalDepositAmountError = '';
          }}
        />
      </FieldPlace>
      <FieldPlace errors={['additionalDepositPurposeError']}>
        <AppTextInput
          title="Purpose of Charges *"
          placeholder="Eg. Uniform, Kit, Bike, Exam Fees"
          borderStyle="BORDER"
          inputHeight={44}
          value={purpose}
          errorText={errors.additionalDepositPurposeError}
          onChangeText={(text) => {
            reportOnForm(events.text_change_purpose_of_charges_on_jpf);
            change({ purpose: text });
            errors.additionalDepositPurposeError = '';
          }}
        />
      </FieldPlace>
    </>
  );
});

/** Whether candidates pay a deposit; only some jobs are asked. */
export const DepositFields = observer(function DepositFields() {
  const form = useStore(FormController);
  return (
    <>
      {form.showCharges && (
        <FormChips
          title={AppStrings.additional_charges_radio}
          data={form.additionalChargeRadio}
          error="additionalChargesError"
          onPick={(position) => {
            reportOnForm(events.selected_any_deposit_on_jpf);
            form.selectDeselectAdditionalCharges(position);
          }}
        />
      )}
      {form.formInputJson.additional_charges.selected && <DepositTerms />}
    </>
  );
});
