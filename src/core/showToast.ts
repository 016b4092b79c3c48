import { action, observable } from 'mobx';

/**
 * `text` is the shown message, or empty. `hosts` are the components that can draw it: the last one does, so that the
 * message lies above the newest window.
 */
export const toast = observable({ text: '', hosts: [] as string[] });

const setText = action((text: string) => {
  toast.text = text;
});
let timer: ReturnType<typeof setTimeout> | undefined;

/** Time (ms) that a slow reader needs for a character. */
const READING_TIME = 60;

/** Shows a message at the bottom of the screen in place of the previous one, by default long enough to read it. */
export function showToast(text: string, ms = Math.max(4000, text.length * READING_TIME)): void {
  clearTimeout(timer);
  setText(text);
  timer = setTimeout(() => setText(''), ms);
}
