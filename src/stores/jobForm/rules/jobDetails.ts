/*
 * Builds the list of rules for step 1, from the record and from what the form currently shows.
 * Amounts are parsed first, and a missing one becomes NaN, which breaks no limit. Rules with the
 * same key run from general to specific, since `broken` keeps the last message.
 */
import { HIGHEST_SALARY, inRupees, LOWEST_SALARY } from '@/core/utility/amounts';
import type { FormErrors } from '../formErrors';
import type { JobPost } from '../jobPost';
import { type Check, isBlank, isOutside, keeping, lacksLetters, numberIn } from './checks';

interface Shown {
  /** Whether the job is posted already. Its title can't be changed then. */
  isEdit: boolean;
  /** Whether the form asks for department and role. */
  role_category_collection: boolean;
  /**
   * Decides which key reports a missing role: `jobAndRoleCategoryError` if true, else
   * `roleCategoryError`.
   */
  role_category_combined: boolean;
  hasBonus: boolean;
}

const RANGE = `between ${inRupees(LOWEST_SALARY)} and ${inRupees(HIGHEST_SALARY)}`;

function bonusChecks({ salary_bonus }: JobPost): Check[] {
  const { amount, purpose } = salary_bonus || {};
  // An amount that was typed and deleted counts as 0.
  const value = amount === '' ? 0 : numberIn(amount);
  // A deleted amount ('') breaks the first two rules, so the message about Rs. 0 is shown. An
  // amount that was never entered gives NaN and breaks only the first.
  return [
    ['additionalBonusAmountError', !amount, 'Please enter Maximum bonus amount'],
    ['additionalBonusAmountError', value < 1, 'Bonus Amount should be more than Rs. 0'],
    ['additionalBonusAmountError', value > HIGHEST_SALARY, 'Bonus Amount should be less than Rs. 100000'],
    ['additionalBonusPurposeError', isBlank(purpose), 'Please enter Bonus type'],
  ];
}

/** The rules of step 1. */
export function jobDetailsChecks(record: JobPost, standing: FormErrors, shown: Shown): Check[] {
  const { isEdit, role_category_collection: asksRole, role_category_combined: isCombined, hasBonus } = shown;
  const [min, max, openings] = [record.min_salary, record.max_salary, record.no_of_openings].map(numberIn) as [
    number,
    number,
    number,
  ];
  const lacksRole = asksRole && !record.rolecategory_constant_value;
  // The order matters for `salError`: with a minimum of 20000 and a maximum of 15000, the
  // comparison comes last and its message replaces those about the limits. A title needs a letter
  // in a new job, but merely mustn't be blank in a posted one, where it can't be corrected.
  return [
    keeping(standing)('jobTitleError', (isEdit ? isBlank : lacksLetters)(record.job_title), 'Please enter job title'),
    ['jobIndustryError', !record.industry, 'Please select job type'],
    ['jobCategoryError', asksRole && !record.jobcategory_constant_value, 'Please select a department'],
    ['roleCategoryError', lacksRole && !isCombined, 'Please select a job role'],
    ['jobAndRoleCategoryError', lacksRole && isCombined, 'Please select a job role'],
    ['jobCityError', !record.city, 'Please enter job city'],
    ['jobLocalityError', !record.location, 'Please enter job locality'],
    ['salError', !record.min_salary || !record.max_salary, 'Please enter salary detail'],
    ['salError', isOutside(min, LOWEST_SALARY, HIGHEST_SALARY), `Minimum salary should be ${RANGE}`],
    ['salError', isOutside(max, LOWEST_SALARY, HIGHEST_SALARY), `Maximum salary should be ${RANGE}`],
    ['salError', max < min, 'Maximum salary should be larger than minimum salary'],
    ['noOfOpeningsError', !record.no_of_openings || openings <= 0, 'Please enter No. of Openings'],
    ['noOfOpeningsError', openings > 30, 'Maximum No. of Openings should be 30'],
    ...(hasBonus ? bonusChecks(record) : []),
  ];
}
