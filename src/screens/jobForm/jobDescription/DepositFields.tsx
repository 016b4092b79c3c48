/*
 * Asks whether candidates have to pay a deposit and, after a "Yes", for its amount and purpose.
 * The answer and the terms are kept together in `additional_charges` of the job post, whose
 * `selected` decides whether the terms are drawn.
 */
import { observer } from 'mobx-react-lite';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { AmountAndPurpose } from '../fields/AmountAndPurpose';
import { FormChips } from '../fields/FormChips';

const events = FeatureAnalyticsEvents.job_post_form.job_description;

const DepositTerms = observer(function DepositTerms() {
  const { formInputJson: record } = useStore(FormController);
  // A change holds only the edited parts, so it is laid over the present terms: a new amount keeps
  // the purpose and `selected`. Without the first spread, typing an amount would drop `selected`
  // and hide these fields.
  return (
    <AmountAndPurpose
      terms={record.additional_charges}
      onChange={(change) => (record.additional_charges = { ...record.additional_charges, ...change })}
      amount={{
        title: 'Deposit Amount *',
        placeholder: 'Eg. 500',
        error: 'additionalDepositAmountError',
        event: events.text_change_deposit_amount_on_jpf,
      }}
      purpose={{
        title: 'Purpose of Charges *',
        placeholder: 'Eg. Uniform, Kit, Bike, Exam Fees',
        error: 'additionalDepositPurposeError',
        event: events.text_change_purpose_of_charges_on_jpf,
      }}
    />
  );
});

/** Asks whether candidates pay a deposit. Shown only for some sectors and titles. */
export const DepositFields = observer(function DepositFields() {
  const form = useStore(FormController);
  // Hides the question and the terms together, even if `selected` is still set from an earlier
  // answer.
  if (!form.showCharges) return null;
  return (
    <>
      <FormChips
        title={AppStrings.additional_charges_radio}
        data={form.additionalChargeRadio}
        error="additionalChargesError"
        onPick={(position) => {
          // Reported for "Yes" and "No" alike, before the store takes the answer.
          form.report(events.selected_any_deposit_on_jpf);
          form.selectDeselectAdditionalCharges(position);
        }}
      />
      {form.formInputJson.additional_charges.selected && <DepositTerms />}
    </>
  );
});
