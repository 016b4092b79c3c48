/** Not needed on a phone: Android itself presses the focused element. */
export const clickOnKey = (_key: ' ' | 'Enter') => ({});
