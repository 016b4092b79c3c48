import { action, observable } from 'mobx';

/** The message on the screen (empty: none), and the places that could draw it, the latest last. */
export const toast = observable({ text: '', hosts: [] as string[] });

const setText = action((text: string) => {
  toast.text = text;
});
let timer: ReturnType<typeof setTimeout> | undefined;

/** Of slow readers, for each character. */
const READING = 60;

/** Shows a message at the bottom of the screen, a long one longer. The newest one takes the place of the former. */
export function showToast(text: string, ms = Math.max(4000, text.length * READING)): void {
  clearTimeout(timer);
  setText(text);
  timer = setTimeout(() => setText(''), ms);
}
