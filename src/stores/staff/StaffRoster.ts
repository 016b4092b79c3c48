import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { getAllStaffDetail, type StaffMember, type StaffPage } from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { PagedList } from '@/core/stores/PagedList';
import { getRandomColor } from '@/core/utility/values';
import { toastFailure } from '@/ui/failures';
import type { AttendanceRow } from './attendanceRow';
import type { LastLoaded } from './LastLoaded';

export interface StaffRow extends StaffMember {
  number: string;
  /** Background colour of the initials. */
  color: string;
  /** Whether the person gets the next payment. */
  isSelected?: boolean;
}

/** A row of the roster, or of a day's attendance. */
type ListedPerson = Partial<StaffRow & AttendanceRow>;

type Payee = Pick<StaffMember, 'id' | 'name'>;

/** The people who work for the employer, and which of them are selected for the next payment. */
export class StaffRoster {
  selectedStaffId: readonly Payee[] = [];
  searchLoading = false;
  searchValue = '';
  isFabActive = false;
  /** A day's attendance while the list shows that instead of the roster, else null. */
  dayView: readonly AttendanceRow[] | null = null;
  readonly staff: PagedList<StaffRow, StaffPage>;
  readonly #frame: ErrorFrame;
  readonly #pages: LastLoaded;
  #searchTerm = '';

  constructor(frame: ErrorFrame, pages: LastLoaded) {
    this.#frame = frame;
    this.#pages = pages;
    this.staff = new PagedList<StaffRow, StaffPage>({
      ask: (page) => callAPIs(getAllStaffDetail('', this.#searchTerm, page)),
      pageIn: ({ result, next }) => ({
        items: result.map((member) => ({
          ...member,
          number: member.phone_no ?? '',
          color: getRandomColor(),
          // The person may have been selected while this page was loading.
          isSelected: this.selectedStaffId.some(({ id }) => id === member.id),
        })),
        next,
      }),
      keyOf: ({ id }) => id,
    });
    observeFields(this, { staff: false, selectedStaffId: observableRef, dayView: observableRef });
  }

  get staffList(): readonly ListedPerson[] {
    return this.dayView ?? this.staff.items;
  }

  handleStaffList(staff: readonly StaffRow[] = []): void {
    this.dayView = null;
    this.staff.items = staff;
  }

  clearLists(): void {
    this.dayView = null;
    this.staff.clear();
  }

  toggleSearchLoading(isLoading: boolean): void {
    this.searchLoading = isLoading;
  }

  /** Loads the roster. `isPaging`: adds the next page of the same search, and keeps the selection. */
  async getStaffList(isPaging = false, isRefresh = false, searchTerm = ''): Promise<void> {
    this.dayView = null;
    this.#pages.lastLoaded = this.staff;
    if (!isPaging) {
      this.clearSelection();
      // A page of the former search that is still to come must not be added.
      if (searchTerm !== this.#searchTerm) this.staff.drop();
      this.#searchTerm = searchTerm;
      if (!isRefresh) this.#frame.isLoading = true;
    }
    const result = await (isPaging ? this.staff.loadMore() : this.staff.load());
    if (!result) return;
    this.searchLoading = false;
    this.#frame.isLoading = false;
    if (result.status === STATUS.ERROR) toastFailure(result);
  }

  /** Selects or deselects the person in a row. A row of a day's attendance has the person's id in `staff`. */
  selectDeselectList(index: number): void {
    const { id, staff = id } = this.staffList[index] ?? {};
    const row = staff === undefined ? undefined : this.staff.find(staff);
    if (!row) return;
    this.staff.change(row.id, { isSelected: !row.isSelected });
    this.selectedStaffId = this.staff.items
      .filter(({ isSelected }) => isSelected)
      .map(({ id, name }) => ({ id, name }));
  }

  removeItemFromStaffId(staff: Id): void {
    this.staff.change(staff, { isSelected: false });
    this.selectedStaffId = this.selectedStaffId.filter(({ id }) => id !== staff);
  }

  addToSelection({ id, name }: Payee): void {
    if (this.selectedStaffId.some((chosen) => chosen.id === id)) return;
    this.staff.change(id, { isSelected: true });
    this.selectedStaffId = [...this.selectedStaffId, { id, name }];
  }

  clearSelection(): void {
    for (const { id } of this.selectedStaffId) this.removeItemFromStaffId(id);
  }
}
