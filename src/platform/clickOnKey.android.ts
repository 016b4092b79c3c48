/** The phone presses what has the focus by itself. */
export const clickOnKey = (_key: ' ' | 'Enter') => ({});
