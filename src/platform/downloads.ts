import type { Downloads } from './interfaces';

/** Fetches the file before saving it, since a link to a file on another host can't set the name of the saved file. */
export const downloads: Downloads = {
  askForStorage: async () => true,
  async start(address, name) {
    const answer = await fetch(address);
    if (!answer.ok) throw new Error(`The download was answered with ${answer.status}`);
    const file = URL.createObjectURL(await answer.blob());
    const link = document.createElement('a');
    link.href = file;
    link.download = name;
    link.click();
    // The click returns before the browser has read the file, so the URL stays valid for a minute.
    setTimeout(() => URL.revokeObjectURL(file), 60_000);
  },
};
