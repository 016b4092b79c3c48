/*
 * Draws notifications as cards into a container of the page and reports what the person does with
 * them. The container and its styles are made for the first card and then shared by later ones. A
 * press, an action or a dismissal first removes its card and then reports one event, while
 * clearing removes the cards without a report.
 */
import type { LocalNotification, NotificationEvent } from './interfaces';

/** Styles of the notifications that are drawn into the page because the browser may not show any itself. */
const styles = `
  .notifications { position: fixed; z-index: 100000; top: 8px; left: 8px; right: 8px; max-width: 420px; max-height: 70%;
    margin: 0 auto; overflow-y: auto; font: 14px/1.4 system-ui, sans-serif; color: #404040; }
  .notifications article { position: relative; margin: 0 2px 8px; border-radius: 12px; background: white;
    box-shadow: 0 2px 10px rgba(0, 0, 0, 0.35); }
  .notifications button { font: inherit; color: inherit; background: none; border: 0; cursor: pointer; }
  .notifications .text { display: flex; align-items: flex-start; width: 100%; padding: 14px 48px 12px 16px; text-align: left; }
  .notifications .words { flex: 1; min-width: 0; white-space: pre-line; overflow-wrap: anywhere; }
  .notifications strong, .notifications .picture { display: block; }
  .notifications .icon { width: 40px; height: 40px; margin-right: 12px; }
  .notifications .picture { max-width: 100%; max-height: 180px; margin-top: 8px; border-radius: 8px; }
  .notifications .actions { display: flex; flex-wrap: wrap; padding: 0 8px 8px; }
  .notifications .actions:empty { display: none; }
  .notifications .actions button { min-height: 40px; padding: 4px 8px; font-weight: 600; color: #4154af; }
  .notifications .close { position: absolute; top: 0; right: 0; width: 44px; height: 44px; font-size: 20px; }
`;

function element<Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  properties: Partial<HTMLElementTagNameMap[Name]>,
  ...children: (Node | string)[]
): HTMLElementTagNameMap[Name] {
  // These are properties, not attributes, hence `className` and `onclick`. Strings among the
  // children become text nodes, so markup in a title or body is shown as plain text.
  const made = Object.assign(document.createElement(name), properties);
  made.append(...children);
  return made;
}

let place: HTMLElement | undefined;

/** The notifications' container. It is empty at first: screen readers read out only what is added to it later. */
function getPlace(): HTMLElement {
  // Keeps the styles and the container from being added twice.
  if (place) return place;
  place = element('section', { className: 'notifications', ariaLabel: 'Notifications', ariaLive: 'polite' });
  document.head.append(element('style', {}, styles));
  document.body.append(place);
  return place;
}

export const pageNotifications = {
  show(
    { title = '', body = '', icon, image, buttons, data }: LocalNotification,
    report: (event: NotificationEvent) => void,
  ) {
    // Called while the card is being built, it returns the handler for a later click. `card` is
    // declared further down, which works because no handler runs before then.
    const end = (type: NotificationEvent['type'], pressAction?: { id: string }) => () => {
      card.remove();
      // A button with the id "reply" reports "actionPress" with `pressAction` `{ id: 'reply' }`.
      // For the other two types `pressAction` is undefined.
      report({ type, detail: { notification: { data }, pressAction } });
    };
    const words = element('span', { className: 'words' }, element('strong', {}, title), body);
    if (image) words.append(element('img', { className: 'picture', src: image, alt: '' }));
    const sign = element('img', { className: 'icon', src: String(icon), alt: '' });
    const text = element('button', { className: 'text', onclick: end('press') }, sign, words);
    const actions = buttons.map(({ id, title }) => element('button', { onclick: end('actionPress', { id }) }, title));
    const close = element('button', { className: 'close', ariaLabel: 'Dismiss', onclick: end('dismissed') }, '×');
    const card = element('article', {}, text, element('div', { className: 'actions' }, ...actions), close);
    // The newest card goes on top.
    getPlace().prepend(card);
  },
  clear(): void {
    // The emptied container stays in the page for the next card.
    if (place) place.textContent = '';
  },
};
