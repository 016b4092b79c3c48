/*
 * Creates staff from the chosen contacts or the typed people and sorts out who was accepted. One
 * request carries everybody, and if its answer is lost, the staff list is compared with the
 * numbers that were sent. Accepted people leave their list and lose their tick, while refused ones
 * stay for another attempt. The page closes if nobody was refused; otherwise the counts go to a
 * summary screen.
 */
import { callAPIs } from '@/api/callAPIs';
import { patiently } from '@/api/endpoint';
import { createStaff, getAllStaffDetail } from '@/api/endpoints/businessTools';
import { orFound } from '@/api/sendOnce';
import { STATUS } from '@/core/ApiResult';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import type { BaseStore } from '@/core/stores/BaseStore';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { contactRow } from '@/core/utility/contactRows';
import { toastFailure } from '@/ui/failures';
import type { ContactChoice, StaffContact } from './ContactChoice';
import type { TypedStaff } from './TypedStaff';

/** Adds the chosen people to the staff, all in one request. */
export class StaffCreation {
  /** The people whom the service refused in the last request. */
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

  /** Sends the request. If its answer gets lost, the staff is loaded to see who has been added. */
  #create(asked: Parameters<typeof createStaff>[0]) {
    return orFound(callAPIs(createStaff(asked)), async () => {
      const staff = await callAPIs(getAllStaffDetail('', '', 'offset=0&limit=999', patiently.get));
      // Without the staff list nothing can be said about who was added.
      if (staff.status === STATUS.ERROR) return 'unclear';
      const numbers = new Set(staff.data.result.map(({ phone_no }) => phone_no));
      const failures = asked.filter(({ phone_no }) => !numbers.has(phone_no));
      const failure_count = failures.length;
      // None of the numbers is on the staff, so nothing shows that the request had any effect. A
      // single number found is enough to treat it as carried out: with two people sent and one
      // found, the result is one success and one failure.
      if (failure_count === asked.length) return 'absent';
      return { found: { failures, failure_count, success_count: asked.length - failure_count } };
    });
  }

  /** Adds the people who were typed in, or those who were chosen. Refused ones stay in their list. */
  async callCreateStaffAPI(isTyped = false): Promise<void> {
    const people = isTyped ? this.#typed.employeeList : this.#choice.selectedContactsArray;
    // Prevents a second tap from creating the same people again while the first request runs, and
    // avoids sending an empty one.
    if (this.#isCreating || !people.length) return;
    this.#isCreating = true;
    this.#frame.isIntrusiveLoading = true;
    // An empty or absent email is left out of the body altogether.
    const asked = people.map(({ name, number, email }) => ({ name, phone_no: number, ...(email && { email }) }));
    const result = await whileSignedIn(this.#create(asked));
    if (!result) return;
    this.#isCreating = false;
    this.#frame.isIntrusiveLoading = false;
    if (result.status === STATUS.ERROR) return toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    const { failures = [], success_count = 0, failure_count = 0 } = result.data;
    const refused = new Set(failures.map(({ phone_no }) => phone_no));
    // Refused people keep the selection they had and accepted ones lose it. The contact list
    // shares these records, so its ticks change too, and `getSelectedContacts` won't collect
    // accepted people again.
    for (const person of people) person.isSelected &&= refused.has(person.number);
    const left = people.filter(({ number }) => refused.has(number));
    if (isTyped) this.#typed.employeeList = left;
    else this.#choice.selectedContactsArray = left;
    if (!failures.length) return navigation.pop();
    this.successCount = success_count;
    this.failedCount = failure_count;
    // Turns each refusal into a row that a list can show. The fields of `contactRow` come last and
    // so win over fields of the same name, while others such as `phone_no` remain.
    this.failedContactsArray = failures.map((refused) => ({
      ...refused,
      ...contactRow(refused.name ?? '', refused.phone_no ?? ''),
    }));
    navigation.replace(RouteNames.FailedContactSummary, { success_count, failed_count: failure_count });
  }
}
