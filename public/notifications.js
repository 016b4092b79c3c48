/** Tells the app's page what a person does with a notification, and brings the page to the front. */
async function tellPage(type, { notification, action }) {
  notification.close();
  const notificationEvent = {
    type,
    detail: { notification: { data: notification.data }, pressAction: action ? { id: action } : undefined },
  };
  // `includeUncontrolled` also finds tabs that this worker doesn't control yet. The first match
  // alone gets the event, so two open tabs don't both act on it.
  const [page] = await self.clients.matchAll({ type: 'window', includeUncontrolled: true });
  if (page) {
    // Read before `focus`, which would make a hidden page look as if it had been in the
    // foreground.
    const state = page.visibilityState === 'visible' ? 'foreground' : 'background';
    page.postMessage({ notificationEvent, state, startedPage: false });
    if (type !== 'dismissed') await page.focus();
  } else if (type !== 'dismissed') {
    // `openWindow` can yield null, hence the `?.` below.
    const opened = await self.clients.openWindow('/');
    opened?.postMessage({ notificationEvent, state: 'background', startedPage: true });
  }
}

self.addEventListener('notificationclick', (event) =>
  event.waitUntil(tellPage(event.action ? 'actionPress' : 'press', event)),
);
self.addEventListener('notificationclose', (event) => event.waitUntil(tellPage('dismissed', event)));
