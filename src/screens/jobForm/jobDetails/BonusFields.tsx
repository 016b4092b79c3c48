import { observer } from 'mobx-react-lite';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { numberOnlyInput } from '@/stores/jobForm/inputCleaners';
import type { Bonus } from '@/stores/jobForm/jobPost';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { FormChips } from '../fields/FormChips';
import { FieldPlace } from '../fields/FormPage';
import { reportOnForm } from '../fields/reportOnForm';

const events = FeatureAnalyticsEvents.job_post_form.job_detail;
const HIGHEST = 100_000;

const BonusTerms = observer(function BonusTerms() {
  const { formInputJson: record, formInputError: errors } = useStore(FormController);
  const { amount = '', purpose = '' } = record.salary_bonus || {};
  const change = (terms: Bonus) => {
    record.salary_bonus = { ...(record.salary_bonus || {}), ...terms };
  };
  return (
    <>
      <FieldPlace errors={['additionalBonusAmountError']}>
        <AppTextInput
          title="Maximum bonus amount *"
          placeholder="Eg. 2000"
          keyboardType="number-pad"
          borderStyle="BORDER"
          inputHeight={44}
          value={amount}
          valid={Number(amount) >= 1 && Number(amount) <= HIGHEST}
          errorText={errors.additionalBonusAmountError}
          onChangeText={(text) => {
            reportOnForm(events.text_change_maximum_bonus_amount_on_jpf);
            change({ amount: numberOnlyInput(text) });
            errors.additionalBonusAmountError = '';
          }}
        />
      </FieldPlace>
      <FieldPlace errors={['additionalBonusPurposeError']}>
        <AppTextInput
          title="Bonus type *"
          placeholder="Eg. Commission, Yearly Bonus, etc."
          borderStyle="BORDER"
          inputHeight={44}
          value={purpose}
          errorText={errors.additionalBonusPurposeError}
          onChangeText={(text) => {
            change({ purpose: text });
            errors.additionalBonusPurposeError = '';
          }}
        />
      </FieldPlace>
    </>
  );
});

/** Whether there is more to earn than the salary. */
export const BonusFields = observer(function BonusFields() {
  const form = useStore(FormController);
  return (
    <>
      <FormChips
        title={AppStrings.additional_bonus_radio}
        data={form.additionalBonusRadio}
        error="additionalBonusError"
        onPick={(position) => {
          reportOnForm(events.selected_additional_bonus_on_jpf);
          form.selectDeselectAdditionalBonus(position);
        }}
      />
      {form.hasBonus && <BonusTerms />}
    </>
  );
});
