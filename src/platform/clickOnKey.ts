interface KeyPress {
  key: string;
  currentTarget: { click(): void };
  preventDefault(): void;
}

/**
 * In a browser the space bar presses buttons, but no tick box, radio button, tab or menu entry, and the
 * enter key only links with an address. This lets the key press what has the focus.
 */
export const clickOnKey = (key: ' ' | 'Enter') => ({
  onKeyDown: (event: KeyPress) => {
    if (event.key !== key) return;
    event.preventDefault();
    event.currentTarget.click();
  },
});
