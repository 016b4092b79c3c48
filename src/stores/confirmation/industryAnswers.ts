/*
 * Validates groups of answers and converts them for the request. `errorsIn` walks through the
 * questions of a group and yields the result of each check that applies: the rules that come with
 * the question, then checks tied to certain question names. `errorIn` reduces these results to one
 * message. `answersIn` is independent of the validation, so callers have to validate first.
 */
import type { IndustryQuestion, IndustryQuestionGroup } from '@/api/endpoints/confirmationRecords';

type Rule = keyof NonNullable<IndustryQuestion['validation']>;

/**
 * Choices need a selected option, other types a text that isn't empty. The text "0" therefore
 * counts as an answer.
 */
const isAnswered = ({ type, value, options = [] }: IndustryQuestion) =>
  type === 'radio' || type === 'checkbox' ? options.some(({ selected }) => selected) : Boolean(value);

/** Each rule returns an error message, or false if the answer is valid. Only `required` rejects empty answers. */
const rules: Record<Rule, (question: IndustryQuestion, limit: number, label: string) => string | false> = {
  required: (question) => !isAnswered(question) && 'Please enter a value',
  max_length: ({ value }, limit, label) =>
    !!value && value.length > limit && `${label} length can not be more than ${limit}`,
  min_length: ({ value }, limit, label) =>
    !!value && value.length < limit && `${label} length can not be less than ${limit}`,
  // `parseInt` reads the leading digits, so "12abc" is compared as 12. A text without a number
  // gives NaN, for which the comparison is false, so there is no error.
  max_value: ({ value }, limit, label) =>
    !!value && parseInt(value, 10) > limit && `${label} can not be greater than ${limit}`,
  min_value: ({ value }, limit, label) =>
    !!value && parseInt(value, 10) < limit && `${label} can not be less than ${limit}`,
};

/**
 * Two empty amounts are valid, since the incentive is then left out. With a minimum given, a
 * maximum that is empty, zero or not a number counts as missing. For 500 and 300, 300 < 500 gives
 * the error about the order.
 */
function incentiveError({ value: min }: IndustryQuestion, { value: max }: IndustryQuestion): string | false {
  if (!min) return !!max && 'Enter minimum amount';
  const most = parseInt(max ?? '', 10);
  if (!most) return 'Enter maximum amount';
  return most < parseInt(min, 10) && 'Min amount can not be more than max amount';
}

function* errorsIn({ label = '', inputs }: IndustryQuestionGroup): Generator<string | false> {
  for (const question of inputs) {
    for (const [name, limit] of Object.entries(question.validation ?? {})) {
      // A limit of false or 0 turns its rule off. `Object.hasOwn` skips names without a rule here,
      // which would otherwise fail when called.
      if (limit && Object.hasOwn(rules, name)) yield rules[name as Rule](question, Number(limit), label);
    }
    if (question.name === 'incentive_min_amount') {
      // The maximum is looked up by name in the same group. Without it, the pair isn't checked.
      for (const other of inputs) if (other.name === 'incentive_max_amount') yield incentiveError(question, other);
    }
    // Matches only if the whole text consists of 8 to 12 digits, so a product name that merely
    // contains digits is accepted.
    if (question.name === 'product_name') yield /^\d{8,12}$/.test(question.value ?? '') && 'Phone number not allowed';
  }
}

/** Error message for a group of answers, or "". If there are several errors, the last one counts. */
export const errorIn = (group: IndustryQuestionGroup): string => [...errorsIn(group)].findLast(Boolean) || '';

/**
 * Ticked boxes give a list, which is empty if none is ticked. For a radio question the last
 * selected option counts, or null. Types other than these and `input` give undefined.
 */
function answerTo({ type, value, options = [] }: IndustryQuestion): unknown {
  const chosen = options.filter(({ selected }) => selected).map((option) => option.value);
  if (type === 'checkbox') return chosen;
  if (type === 'radio') return chosen.at(-1) ?? null;
  return type === 'input' ? value : undefined;
}

/** The answers in the format of the request, by the name of their question. */
export const answersIn = (groups: IndustryQuestionGroup[]): Record<string, unknown> =>
  Object.fromEntries(groups.flatMap(({ inputs }) => inputs).map((question) => [question.name, answerTo(question)]));
