/** Whether a text holds what is searched for. A phone's keyboard ends each word that it completes with a blank. */
export const holds = (text: string, sought: string): boolean =>
  text.toLowerCase().includes(sought.trimEnd().toLowerCase());
