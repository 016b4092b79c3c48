import { useEffect, useSyncExternalStore } from 'react';
import { showToast } from '@/core/showToast';
import { supportChat } from '@/platform/supportChat';
import { lazyComponent } from '@/ui/lazyComponent';

function NoChat() {
  useEffect(() => {
    supportChat.close();
    showToast('Could not open support chat');
  }, []);
  return null;
}

const Conversations = lazyComponent(() => import('@/platform/LocalChatPage'), { Failed: NoChat });

/** The support desk's conversations, over whatever screen asks for them. */
export function ChatWindow() {
  const isOpen = useSyncExternalStore(supportChat.subscribe, supportChat.isOpen, supportChat.isOpen);
  return isOpen && <Conversations />;
}
