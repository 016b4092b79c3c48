import type { ChipItem } from '@/ui/widgets/choiceRecords';

/** The chips of a yes-or-no question; without an answer neither is selected. */
export const yesNo = (answer?: boolean): ChipItem[] => [
  { title: 'Yes', isSelected: answer === true },
  { title: 'No', isSelected: answer === false },
];

export const answerIn = ([yes, no]: ChipItem[]): boolean | undefined =>
  yes?.isSelected ? true : no?.isSelected ? false : undefined;
