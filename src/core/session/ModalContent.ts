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
/** The texts that tell an employer why the account is restricted. */
export type ModalContent = Described<typeof modalContent>;
