import { useState } from 'react';
import { holds } from '@/core/utility/holds';
import { capitalizeFirstWord } from '@/core/utility/labels';
import { AppButton } from '@/ui/widgets/AppButton';
import { PickerList } from './PickerList';
import { PickerWindow } from './PickerWindow';

type Entry = string | { name: string };

interface SingleSelectionDialogProps<E extends Entry> {
  data: readonly E[];
  onSelected?: (entry: E) => void;
  onRequestClose: () => void;
  /** Whether the search text itself can be submitted. */
  showSubmit?: boolean;
  onSubmit?: (text: string) => void;
}

const nameOf = (entry: Entry) => (typeof entry === 'string' ? entry : entry.name);

/** Picker for one entry of a list without groups. */
export function SingleSelectionDialog<E extends Entry>({
  data,
  onSelected,
  onRequestClose,
  showSubmit = false,
  onSubmit,
}: SingleSelectionDialogProps<E>) {
  // Keeps the list from when it was opened: a later change would move the entries under the finger.
  const [all] = useState(data);
  const [text, setText] = useState('');
  const found = all.filter((entry) => holds(nameOf(entry), text));
  return (
    <PickerWindow searchText={text} onSearch={setText} onClose={onRequestClose}>
      <PickerList
        entries={found}
        nameOf={(entry) => capitalizeFirstWord(nameOf(entry))}
        onPick={(entry) => onSelected?.(entry)}
      />
      {showSubmit && text !== '' && (
        <AppButton title="Submit" width="100%" side="stretch" marginRight={0} onPress={() => onSubmit?.(text)} />
      )}
    </PickerWindow>
  );
}
