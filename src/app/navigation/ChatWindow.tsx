/*
 * Mounts the lazily loaded chat page for as long as supportChat reports that it is open. If the
 * page can't be loaded, the chat is closed again and a toast says so.
 */
import { useEffect, useSyncExternalStore } from 'react';
import { showToast } from '@/core/showToast';
import { supportChat } from '@/platform/supportChat';
import { lazyComponent } from '@/ui/lazyComponent';

function ChatFailure() {
  // Closing waits for an effect, because it changes what ChatWindow subscribes to, and a render
  // must not do that.
  useEffect(() => {
    supportChat.close();
    showToast('Could not open support chat');
  }, []);
  return null;
}

const Conversations = lazyComponent(() => import('@/platform/LocalChatPage'), { Failed: ChatFailure });

/** The support chat, which opens over the current screen. */
export function ChatWindow() {
  const isOpen = useSyncExternalStore(supportChat.subscribe, supportChat.isOpen, supportChat.isOpen);
  return isOpen && <Conversations />;
}
