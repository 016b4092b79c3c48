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

/** The desk knows who writes by this. */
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
 * The chat with the support desk. The vendor's client needs native code and an account; without it
 * `LocalChatPage` shows the conversation, and the local marketplace's desk answers.
 */
export const supportChat = {
  initialise(_settings: ChatSettings): void {},
  /** Settles when the desk knows the name. */
  async setUser(_user: ChatUser): Promise<void> {},
  /** With the marketplace's own id, an employer finds the conversations again on every phone. */
  identifyUser(externalId: string): void {
    userId = externalId;
  },
  /** The next employer on this phone has conversations of their own. */
  resetUser(): void {
    userId = '';
    if (isOpen) show(false);
  },
  showConversations: (): void => show(true),

  /** For the local page. */
  close: (): void => show(false),
  isOpen: (): boolean => isOpen,
  subscribe: (redraw: () => void): (() => void) => addListener('change', redraw),
  readMessages: (): Promise<ChatMessage[]> => askDesk(),
  /** Yields the whole conversation, with the answer. */
  send: (text: string): Promise<ChatMessage[]> => askDesk({ method: 'POST', body: JSON.stringify({ text }) }),
};
