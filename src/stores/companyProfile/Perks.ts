import { callAPIs } from '@/api/callAPIs';
import { addPerks, type CompanyPerk } from '@/api/endpoints/company';
import { STATUS } from '@/core/ApiResult';
import { LoginModel } from '@/core/session/LoginModel';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { toastFailure } from '@/ui/failures';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import { orFoundInProfile } from './saveProfile';
import type { ProfilePage } from './ProfilePage';

const titles = {
  health_insurance: 'Health Insurance',
  provident_fund: 'Provident fund (PF)',
  paid_leaves: 'Paid Leaves',
  company_cab: 'Company Cab / Shuttle',
  travel_allowance: 'Travel Allowance',
  lunch_dinner: 'Lunch / Dinner',
  flexible_work_hours: 'Flexible Work Hours',
  shift_allowance: 'Shift Allowance',
  tea_coffee: 'Tea / Coffee',
  sales_incentives: 'Sales Incentives',
  staff_accommodation: 'Staff Accommodation',
};

/** What the company offers beside the salary: perks from a fixed list, and a text of the employer's own. */
export class Perks {
  /** The service's records. Only the first one is used. */
  perks: CompanyPerk[] = [];
  perksAndBenefits: ChipItem[] = Object.entries(titles).map(([key, title]) => ({ key, title, isSelected: false }));
  otherBenefits = '';
  /** All chosen perks in one line. */
  perkText = '';
  showPerkSavedView = false;
  isAddPerksAPIBeingCalled = false;
  readonly #page: ProfilePage;

  constructor(page: ProfilePage) {
    this.#page = page;
    observeFields(this);
  }

  /** The names of the chosen perks, with the employer's own text at the end. */
  #chosen(nameOf: (chip: ChipItem) => unknown): unknown[] {
    const names = this.perksAndBenefits.filter(({ isSelected }) => isSelected).map(nameOf);
    return this.otherBenefits ? [...names, this.otherBenefits] : names;
  }

  /** The chosen perks as the service stores them. */
  getSelectedPerks(): string {
    return this.#chosen(({ key }) => key).join('|');
  }

  setPerkText(): void {
    this.perkText = this.#chosen(({ title }) => title).join(', ');
    if (!this.perkText) this.showPerkSavedView = false;
  }

  /** Selects the perks that the service has stored. */
  setPerks(): void {
    const saved = this.perks[0]?.perk;
    if (!saved) return;
    const others = saved.split('|');
    for (const chip of this.perksAndBenefits) {
      const position = others.indexOf(String(chip.key));
      if (position < 0) continue;
      chip.isSelected = true;
      others.splice(position, 1);
    }
    this.otherBenefits = others.join(' ');
    this.setPerkText();
  }

  clearPerks(): void {
    for (const chip of this.perksAndBenefits) chip.isSelected = false;
  }

  async callAddPerks(): Promise<void> {
    const [record] = this.perks;
    // The service has no record in which the perks could be saved.
    if (!record) return showToast(AppStrings.something_went_wrong);
    const isOn = this.#page.watch();
    this.isAddPerksAPIBeingCalled = true;
    const perk = this.getSelectedPerks();
    const result = await orFoundInProfile(
      callAPIs(addPerks(LoginModel.data.userId, { id: record.id, industry: 'all', perk })),
      ({ perks }) => (perks?.[0]?.perk ?? '') === perk,
    );
    if (result.status === STATUS.ERROR) toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    if (!isOn()) return;
    // The form stays open if the save has failed, or if the choice has changed meanwhile.
    this.showPerkSavedView = result.status === STATUS.SUCCESS && perk === this.getSelectedPerks();
    this.setPerkText();
    this.isAddPerksAPIBeingCalled = false;
  }
}
