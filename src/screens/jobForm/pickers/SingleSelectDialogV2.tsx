import { useState } from 'react';
import { capitalizeFirstWord } from '@/core/utility/labels';
import { PickerList } from './PickerList';
import { PickerWindow } from './PickerWindow';

interface GroupedRow {
  parent: { name: string };
  /** Null if the row is the heading of its group. */
  child: { name: string } | null;
}

interface SingleSelectDialogV2Props<Row extends GroupedRow> {
  data: Row[];
  /** Returns the rows that match the search text. */
  filterCallback: (rows: Row[], text: string) => Row[];
  onSelected: (row: Row) => void;
  onRequestClose: () => void;
}

/** Picker for one entry of a grouped list. */
export function SingleSelectDialogV2<Row extends GroupedRow>({
  data,
  filterCallback,
  onSelected,
  onRequestClose,
}: SingleSelectDialogV2Props<Row>) {
  const [text, setText] = useState('');
  return (
    <PickerWindow searchText={text} onSearch={setText} onClose={onRequestClose}>
      <PickerList
        entries={text ? filterCallback(data, text) : data}
        nameOf={({ parent, child }) => (child ? capitalizeFirstWord(child.name) : parent.name)}
        isHeading={({ child }) => !child}
        onPick={onSelected}
      />
    </PickerWindow>
  );
}
