import { callAPIs } from '@/api/callAPIs';
import { createStaff } from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import type { BaseStore } from '@/core/stores/BaseStore';
import { observeFields } from '@/core/stores/observeFields';
import { contactRow } from '@/core/utility/contactRows';
import type { ContactChoice, StaffContact } from './ContactChoice';
import type { TypedStaff } from './TypedStaff';

/** Puts the chosen people onto the staff, all at once. */
export class StaffCreation {
  /** Whom the service has refused the last time. */
  failedContactsArray: StaffContact[] = [];
  successCount = 0;
  failedCount = 0;
  readonly #frame: BaseStore;
  readonly #choice: ContactChoice;
  readonly #typed: TypedStaff;
  #isCreating = false;

  constructor(frame: BaseStore, choice: ContactChoice, typed: TypedStaff) {
    this.#frame = frame;
    this.#choice = choice;
    this.#typed = typed;
    observeFields(this);
  }

  /** Creates who was typed in, or else who was chosen. The refused ones stay in their list. */
  async callCreateStaffAPI(isTyped = false): Promise<void> {
    const people = isTyped ? this.#typed.employeeList : this.#choice.selectedContactsArray;
    if (this.#isCreating || !people.length) return;
    this.#isCreating = true;
    this.#frame.isIntrusiveLoading = true;
    const asked = people.map(({ name, number, email }) => ({ name, phone_no: number, ...(email && { email }) }));
    const result = await whileSignedIn(callAPIs(createStaff(asked)));
    if (!result) return;
    this.#isCreating = false;
    this.#frame.isIntrusiveLoading = false;
    if (result.status === STATUS.ERROR) return showToast(AppConstants.SOMETHING_WENT_WRONG);
    const { failures = [], success_count = 0, failure_count = 0 } = result.data;
    const refused = new Set(failures.map(({ phone_no }) => phone_no));
    for (const person of people) person.isSelected &&= refused.has(person.number);
    const left = people.filter(({ number }) => refused.has(number));
    if (isTyped) this.#typed.employeeList = left;
    else this.#choice.selectedContactsArray = left;
    if (!failures.length) return navigation.pop();
    this.successCount = success_count;
    this.failedCount = failure_count;
    this.failedContactsArray = failures.map(({ name = '', phone_no = '' }) => contactRow(name, phone_no));
    navigation.replace(RouteNames.FailedContactSummary, { success_count, failed_count: failure_count });
  }
}
