import type { Locator } from 'playwright-core';

/** Taps the same place twice. The second tap follows as soon as another element has appeared there. */
export const tapTwice = (button: Locator): Promise<void> =>
  button.evaluate(async (element) => {
    element.scrollIntoView({ block: 'center' });
    const { left, top, width, height } = element.getBoundingClientRect();
    const place = { clientX: left + width / 2, clientY: top + height / 2 };
    let tapped: Element | undefined;
    for (let taps = 0; taps < 2; taps++) {
      while (document.elementFromPoint(place.clientX, place.clientY) === tapped)
        await new Promise(requestAnimationFrame);
      tapped = document.elementFromPoint(place.clientX, place.clientY)!;
      document.dispatchEvent(new PointerEvent('pointerdown', { pointerType: 'touch' }));
      tapped.dispatchEvent(new MouseEvent('click', { ...place, bubbles: true, cancelable: true }));
    }
  });
