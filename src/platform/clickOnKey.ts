interface KeyPress {
  key: string;
  currentTarget: { click(): void };
  preventDefault(): void;
}

/**
 * Lets a key press the focused element where a browser doesn't. The space bar presses buttons, but no check box, radio
 * button, tab or menu item; Enter presses only those links that have an address.
 */
export const clickOnKey = (key: ' ' | 'Enter') => ({
  onKeyDown: (event: KeyPress) => {
    if (event.key !== key) return;
    event.preventDefault();
    event.currentTarget.click();
  },
});
