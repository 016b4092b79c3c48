/** Keeps what the marketplace takes in titles, skills and descriptions. */
export const textCleaner = (text: string): string => text.replace(/[^A-Za-z0-9.,&/ :()-]/g, '');

export const numberOnlyInput = (text: string): string => text.replace(/[^0-9]/g, '');
