/** An option that is shown as a chip. Callers can add fields. */
export interface ChipItem {
  /** Some lists have a `value` instead. */
  key?: string | number;
  title: string;
  isSelected: boolean;
  value?: string | number;
  /** The part of the city, if the chip stands for a distance. */
  sub_city?: string | null;
  /** The days, if the chip stands for custom call timings. */
  options?: ChipItem[];
}

export interface ChoiceOption {
  label: string;
  value: string | number | boolean;
  selected: boolean;
  disabled?: boolean;
  hideOption?: boolean;
}
