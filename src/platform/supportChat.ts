import { Settings } from '@/settings';
import { createEmitter } from './emitter';

export interface ChatSettings {
  appId: string;
  appKey: string;
  domain: string;
}

export interface ChatUser {
  firstName: string;
  email: string;
  phoneCountryCode: string;
  phone: string;
}

export interface ChatMessage {
  from: 'employer' | 'desk';
  text: string;
}

const { addListener, emit } = createEmitter<{ change: undefined }>();

/** Tells the support desk who writes. */
let userId = '';
let isOpen = false;

function show(shown: boolean): void {
  isOpen = shown;
  emit('change', undefined);
}

async function askDesk(init?: RequestInit): Promise<ChatMessage[]> {
  const answer = await fetch(
    `${Settings.MARKETPLACE_URL}/local/support/${encodeURIComponent(userId || 'guest')}`,
    init,
  );
  if (!answer.ok) throw new Error(`The desk has answered ${answer.status}`);
  return (await answer.json()) as ChatMessage[];
}

/**
 * Stand-in for the vendor's chat with the support desk. The real client needs native code and an account. Here
 * `LocalChatPage` shows the conversation, and the local marketplace answers.
 */
export const supportChat = {
  initialise(_settings: ChatSettings): void {},
  /** Resolves when the support desk knows the name. */
  async setUser(_user: ChatUser): Promise<void> {},
  /** Takes the marketplace's id of the employer, who then finds the same conversations on every phone. */
  identifyUser(externalId: string): void {
    userId = externalId;
  },
  /** Forgets the employer, so that the next one on this phone doesn't see the conversations. */
  resetUser(): void {
    userId = '';
    if (isOpen) show(false);
  },
  showConversations: (): void => show(true),

  // What follows is for `LocalChatPage`.
  close: (): void => show(false),
  isOpen: (): boolean => isOpen,
  subscribe: (redraw: () => void): (() => void) => addListener('change', redraw),
  readMessages: (): Promise<ChatMessage[]> => askDesk(),
  /** Yields the whole conversation, including the desk's answer. */
  send: (text: string): Promise<ChatMessage[]> => askDesk({ method: 'POST', body: JSON.stringify({ text }) }),
};
