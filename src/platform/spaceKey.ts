interface KeyPress {
  key: string;
  preventDefault(): void;
}

/** The space bar presses buttons in a browser, but no tick box or radio button: this lets it. */
export const onSpaceKey = (press: () => void) => ({
  onKeyDown: (event: KeyPress) => {
    if (event.key !== ' ') return;
    event.preventDefault();
    press();
  },
});
