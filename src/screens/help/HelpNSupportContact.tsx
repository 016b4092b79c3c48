/*
 * Lists two ways to reach support as rows inside the common page frame; a tap runs the action
 * stored with the row.
 */
import { useStore } from '@/core/stores/useStore';
import { openEmail, sendMessageToSupport } from '@/core/utility/outsideApps';
import { EMAIL_URL } from '@/stores/help/helpContent';
import { HelpNSupportStore } from '@/stores/help/HelpNSupportStore';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { FontAwesome } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { RowHelpItem } from './RowHelpItem';

const ICON = { size: 22, color: Colors.primary };

/**
 * Each action is wrapped in a function, so nothing is opened until its row is tapped. RowHelpItem
 * gives the item back to onClick, which lets one handler serve both rows.
 */
const items = [
  { title: 'whatsapp', icon: <FontAwesome name="whatsapp" {...ICON} />, open: () => void sendMessageToSupport() },
  { title: 'email', icon: <FontAwesome name="envelope" {...ICON} />, open: () => openEmail(EMAIL_URL) },
];

/** The older contact page, which links can still open. */
export default function HelpNSupportContact() {
  const store = useStore(HelpNSupportStore);
  return (
    <BaseViewNew storeObject={store} title="Contact Us" isLogOutVisible={false}>
      {items.map((item) => (
        <RowHelpItem key={item.title} item={item} onClick={({ open }) => open()} />
      ))}
    </BaseViewNew>
  );
}
