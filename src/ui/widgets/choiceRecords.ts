/** The records that carry what an employer can choose. Callers may add fields of their own. */
export interface ChipItem {
  /** Some lists have a `value` in its place. */
  key?: string | number;
  title: string;
  isSelected: boolean;
  value?: string | number;
  /** Of a distance chip: the part of the city that it stands for. */
  sub_city?: string | null;
  /** Of the custom call timing: its days. */
  options?: ChipItem[];
}

export interface ChoiceOption {
  label: string;
  value: string | number | boolean;
  selected: boolean;
  disabled?: boolean;
  hideOption?: boolean;
}
