/*
 * Shows the given topics in a sheet and reports the picked one by its text.
 */
import { PickList } from '@/ui/widgets/PickList';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { SheetWindow } from '@/ui/widgets/SheetWindow';

interface ChatCategoriesPopupProps {
  data?: string[];
  onClick?: (topic: string) => void;
  onRequestClose?: () => void;
}

/** List of topics for a chat with the support desk. */
export const ChatCategoriesPopup = ({ data = [], onClick, onRequestClose }: ChatCategoriesPopupProps) => (
  <SheetWindow panelStyle={{ paddingHorizontal: 30, paddingVertical: 10 }} onClose={onRequestClose}>
    <SheetHeader title="Chat with Us" onClose={onRequestClose} />
    <PickList
      data={data.map((title) => ({ title, isSelected: false }))}
      onPick={(position) => {
        // Rows are made one for one from data, so the position always finds its topic. The topic
        // is reported before the sheet is asked to close.
        onClick?.(data[position]!);
        onRequestClose?.();
      }}
    />
  </SheetWindow>
);
