/** Files for the employer to keep. */
export interface Downloads {
  /** Whether the phone's storage may be written to. */
  askForStorage(question: { title: string; message: string }): Promise<boolean>;
  /** Gets a file into the Downloads folder. Ends with the download, and fails when that does. */
  start(address: string, name: string): Promise<void>;
}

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
