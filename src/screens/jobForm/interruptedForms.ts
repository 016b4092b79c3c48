import type { Id } from '@/api/endpoint';
import { AppConstants } from '@/core/AppConstants';
import { forgetOnLogout } from '@/core/session/accountData';
import { LoginModel } from '@/core/session/LoginModel';
import type { FormController } from '@/stores/jobForm/FormController';

const forms = new Map<string, FormController>();
forgetOnLogout(() => forms.clear());

/**
 * Forms that a link or a notification has closed while the employer was writing: the next visit for the same job goes
 * on with them. `name` tells whose form it is: a new employer is known by the phone number.
 */
export const interruptedForms = {
  name: (job_id: Id | undefined): string =>
    JSON.stringify([LoginModel.data.userId, AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER, job_id]),
  /** None when it was on its way to the marketplace, and has arrived there since. */
  find(name: string): FormController | undefined {
    const form = forms.get(name);
    return form?.isPosted ? undefined : form;
  },
  keep: (name: string, form: FormController): void => void forms.set(name, form),
  forget: (name: string): void => void forms.delete(name),
};
