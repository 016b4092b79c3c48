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

export interface StaffRow extends StaffMember {
  number: string;
  /** Behind the initials. */
  color: string;
  /** Chosen for a payment. */
  isSelected?: boolean;
}

type Payee = Pick<StaffMember, 'id' | 'name'>;

/** The people who work for the employer, and who of them gets the next payment. */
export class StaffRoster {
  selectedStaffId: readonly Payee[] = [];
  searchLoading = false;
  searchValue = '';
  isFabActive = false;
  readonly staff: PagedList<StaffRow, StaffPage>;
  readonly #frame: ErrorFrame;
  #searchTerm = '';

  constructor(frame: ErrorFrame) {
    this.#frame = frame;
    this.staff = new PagedList<StaffRow, StaffPage>({
      ask: (page) => callAPIs(getAllStaffDetail('', this.#searchTerm, page)),
      pageIn: ({ result, next }) => ({
        items: result.map((member) => ({
          ...member,
          number: member.phone_no ?? '',
          color: getRandomColor(),
          // Who was chosen while the page was on its way looks chosen, too.
          isSelected: this.selectedStaffId.some(({ id }) => id === member.id),
        })),
        next,
      }),
      keyOf: ({ id }) => id,
    });
    observeFields(this, { staff: false, selectedStaffId: observableRef });
  }

  get staffList(): readonly StaffRow[] {
    return this.staff.items;
  }

  get loadMore(): boolean {
    return this.staff.hasMore;
  }

  clearLists(): void {
    this.staff.clear();
  }

  /** A further page belongs to the search before, and keeps who is chosen. */
  async getStaffList(isPaging = false, isRefresh = false, searchTerm = ''): Promise<void> {
    if (!isPaging) {
      this.clearSelection();
      // What is listed gets no further page: it would be one of another search.
      if (searchTerm !== this.#searchTerm) this.staff.drop();
      this.#searchTerm = searchTerm;
      if (!isRefresh) this.#frame.isLoading = true;
    }
    const result = await (isPaging ? this.staff.loadMore() : this.staff.load());
    if (!result) return;
    this.searchLoading = false;
    this.#frame.isLoading = false;
    if (result.status === STATUS.ERROR) toastFailure(result.error);
  }

  selectDeselectList(index: number): void {
    const row = this.staffList[index];
    if (!row) return;
    this.staff.change(row.id, { isSelected: !row.isSelected });
    this.selectedStaffId = this.staffList.filter(({ isSelected }) => isSelected).map(({ id, name }) => ({ id, name }));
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
