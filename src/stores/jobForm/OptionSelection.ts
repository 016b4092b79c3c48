import { observeFields } from '@/core/stores/observeFields';
import { holds } from '@/core/utility/holds';
import { textCleaner, withSingleBlanks } from './inputCleaners';
import {
  copyOf,
  createCustomItemForBottomSheet,
  mutuateSelections,
  optionsIn,
  type SelectionOption,
  type SelectionRow,
} from './optionLists';

const MAX_LENGTH = 35;

/** State of the bottom sheet for a long list of options. It works on a copy of the caller's rows. */
export class OptionSelection {
  rows: SelectionRow[];
  searchText = '';
  /** The option that was ticked or opened last. Its specialisations are shown beside the list. */
  current: SelectionOption | undefined = undefined;
  isTextOffered = false;
  readonly #takesText: boolean;

  constructor(rows: readonly SelectionRow[], takesText = false) {
    this.rows = copyOf([...rows]);
    this.#takesText = takesText;
    observeFields(this);
  }

  get #wanted(): string {
    return withSingleBlanks(textCleaner(this.searchText).slice(0, MAX_LENGTH));
  }

  /** The rows that match the search. */
  get listed(): SelectionRow[] {
    const wanted = this.#wanted;
    if (!wanted) return this.rows;
    return optionsIn(this.rows).filter(({ label, value }) => [label, value].some((text) => holds(text, wanted)));
  }

  /** The specialisations of the current option, unless the search hides that option. */
  get secondaryList(): SelectionOption[] {
    return (this.current && this.listed.includes(this.current) && this.current.secondaryList) || [];
  }

  /** The search text, if it can be added as an option of its own. */
  get offeredText(): string {
    return this.#takesText && this.isTextOffered ? this.#wanted : '';
  }

  search(text: string): void {
    this.searchText = text;
    this.isTextOffered = true;
  }

  addText(): void {
    this.rows.unshift(createCustomItemForBottomSheet(this.offeredText));
    this.isTextOffered = false;
  }

  open(option: SelectionOption): void {
    this.current = option;
  }

  updatePrimaryData(option: SelectionOption): void {
    option.selected = !option.selected;
    mutuateSelections(optionsIn(this.listed), option);
    option.secondaryList?.forEach((specialisation, position) => {
      if (position === 0 || !option.selected) specialisation.selected = option.selected;
    });
    this.open(option);
  }

  updateSecondaryData(specialisation: SelectionOption): void {
    const owner = this.current;
    if (!owner) return;
    specialisation.selected = !specialisation.selected;
    mutuateSelections(this.secondaryList, specialisation);
    owner.selected = this.secondaryList.some(({ selected }) => selected);
  }
}
