import type { Downloads } from './interfaces';

/** In a browser the file is fetched first: for another host's files a link can't choose the name. */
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
    // The browser takes the file in its own time.
    setTimeout(() => URL.revokeObjectURL(file), 60_000);
  },
};
