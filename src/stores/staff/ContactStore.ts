import { BaseStore } from '@/core/stores/BaseStore';
import { facadeOf } from '@/core/stores/facadeOf';
import { ContactChoice } from './ContactChoice';
import { StaffCreation } from './StaffCreation';
import { TypedStaff } from './TypedStaff';

function createParts() {
  const frame = new BaseStore();
  const choice = new ContactChoice(frame);
  const typed = new TypedStaff(choice);
  return { frame, choice, typed, creation: new StaffCreation(frame, choice, typed) };
}

/** Adds people to the staff, from the phone's contacts or typed in. */
export class ContactStore extends facadeOf<ReturnType<typeof createParts>>() {
  constructor() {
    super(createParts());
  }

  /** The page frame calls this when a screen opens. */
  resetValues(): void {
    this.resetAll();
    this.searchValue = '';
    this.filterBySearch();
    this.resetAddEmployee();
    this.employeeList = [];
  }

  toggleLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  toggleIntrusiveLoading(isLoading: boolean): void {
    this.isIntrusiveLoading = isLoading;
  }
}
