/*
 * Draws a yes-or-no style choice about a bonus and, while the form's `hasBonus` is true, the
 * fields for its amount and purpose. The choice goes through the form's own method, whereas the
 * terms are written straight into `salary_bonus` of the record.
 */
import { observer } from 'mobx-react-lite';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { AmountAndPurpose } from '../fields/AmountAndPurpose';
import { FormChips } from '../fields/FormChips';

const events = FeatureAnalyticsEvents.job_post_form.job_detail;
/**
 * The limit is inclusive: 100000 is valid and 100001 is not. An empty amount counts as 0, and a
 * missing one as NaN, so neither is valid.
 */
const MAX_BONUS = 100_000;

const BonusTerms = observer(function BonusTerms() {
  const { formInputJson: record } = useStore(FormController);
  const bonus = record.salary_bonus || {};
  // A change holds only the edited part, so it is merged into a copy of the stored terms. Typing a
  // purpose after the amount 2000 therefore keeps the 2000.
  return (
    <AmountAndPurpose
      terms={bonus}
      onChange={(change) => (record.salary_bonus = { ...(record.salary_bonus || {}), ...change })}
      amount={{
        title: 'Maximum bonus amount *',
        placeholder: 'Eg. 2000',
        valid: Number(bonus.amount) >= 1 && Number(bonus.amount) <= MAX_BONUS,
        error: 'additionalBonusAmountError',
        event: events.text_change_maximum_bonus_amount_on_jpf,
      }}
      purpose={{
        title: 'Bonus type *',
        placeholder: 'Eg. Commission, Yearly Bonus, etc.',
        error: 'additionalBonusPurposeError',
      }}
    />
  );
});

/** Asks whether a bonus is paid on top of the salary. */
export const BonusFields = observer(function BonusFields() {
  const form = useStore(FormController);
  return (
    <>
      <FormChips
        title={AppStrings.additional_bonus_radio}
        data={form.additionalBonusRadio}
        error="additionalBonusError"
        onPick={(position) => {
          form.report(events.selected_additional_bonus_on_jpf);
          form.selectDeselectAdditionalBonus(position);
        }}
      />
      {form.hasBonus && <BonusTerms />}
    </>
  );
});
