import { type Described, record, text } from '../describe';

export const modalContent = record(
  {},
  {
    title: text,
    salutation: text,
    description: text,
    reason_text: text,
    help_text: text,
    note: text,
    component: text,
  },
);
/** Why an account is restricted, as the employer is told. */
export type ModalContent = Described<typeof modalContent>;
