import type { Locator } from 'playwright-core';

/** Two quick taps of a finger in one place: the second one as soon as something else has come there. */
export const tapTwice = (button: Locator): Promise<void> =>
  button.evaluate(async (element) => {
    element.scrollIntoView({ block: 'center' });
    const { left, top, width, height } = element.getBoundingClientRect();
    const place = { clientX: left + width / 2, clientY: top + height / 2 };
    const click = { ...place, pointerType: 'touch', bubbles: true, cancelable: true };
    let met: Element | undefined;
    for (let taps = 0; taps < 2; taps++) {
      while (document.elementFromPoint(place.clientX, place.clientY) === met) await new Promise(requestAnimationFrame);
      met = document.elementFromPoint(place.clientX, place.clientY)!;
      met.dispatchEvent(new PointerEvent('click', click));
    }
  });
