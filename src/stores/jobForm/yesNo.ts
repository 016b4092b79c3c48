import type { ChipItem } from '@/ui/widgets/choiceRecords';

/** The chips of a yes-or-no question. Without an answer, neither is selected. */
export const yesNo = (answer?: boolean | '' | null): ChipItem[] => [
  { title: 'Yes', isSelected: answer === true },
  { title: 'No', isSelected: answer === false },
];
