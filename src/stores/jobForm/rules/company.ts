/*
 * Builds the list of rules for step 3, each with its error key, whether it is broken, and its
 * message. Where a key has several rules, `broken` shows the last broken one, so the more specific
 * message comes later.
 */
import { isPhoneNumber } from '@/core/utility/phoneNumber';
import type { FormErrors } from '../formErrors';
import type { JobPost } from '../jobPost';
import { type Check, isPhoneNoPresentInText, keeping } from './checks';

interface Shown {
  showWhatsappOption: boolean | null;
  /**
   * Null means that the question hasn't been answered yet, which is an error only while the
   * question is shown.
   */
  whatsappSelected: boolean | null;
}

const EMAIL =
  /^([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*|".+")@(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,})$/i;

export const isEmail = (text: string): boolean => EMAIL.test(text);

/**
 * A missing number breaks just the first rule. If a number with a leading 0 breaks both, the hint
 * about the 0 is shown.
 */
const phoneChecks = (key: 'companyNumberError' | 'whatsappError', phone: string | null): Check[] => [
  [key, !phone || !isPhoneNumber(phone), 'Please enter valid phone number'],
  [
    key,
    Boolean(phone?.startsWith('0')),
    "Invalid phone number, please remove '0' entered in the beginning. Eg. 9123456789",
  ],
];

/** The rules of step 3. */
export function companyChecks(
  record: JobPost,
  standing: FormErrors,
  { showWhatsappOption, whatsappSelected }: Shown,
): Check[] {
  const kept = keeping(standing);
  // Blanks at the ends don't count, so " Abc " has a length of 3.
  const isShorter = (text: string, length: number) => text.trim().length < length;
  return [
    kept('companyNameError', isShorter(record.company_name, 5), 'Company name cannot be less than 5 characters'),
    kept(
      'contactNameError',
      isShorter(record.contact_person, 3),
      'Contact person name cannot be less than 3 characters',
    ),
    ['emailIdError', !isEmail(record.email), 'Please enter valid email-id'],
    ...phoneChecks('companyNumberError', record.phone_no),
    kept('addressError', isShorter(record.address, 10), 'Company address cannot be less than 10 characters'),
    ['addressError', isPhoneNoPresentInText(record.address), 'Mobile/Phone number not allowed in company address'],
    ['whatsappOptionError', showWhatsappOption === true && whatsappSelected === null, 'Select either Yes or No'],
    ...(showWhatsappOption && whatsappSelected ? phoneChecks('whatsappError', record.whatsapp_no) : []),
  ];
}
