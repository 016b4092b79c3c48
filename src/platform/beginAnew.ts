/**
 * Loads the page anew. On a slow line that takes a while, in which the old page goes on: from here on nobody sees it,
 * nothing of it goes out, and it keeps and removes nothing.
 */
export function beginAnew(): void {
  document.documentElement.hidden = true;
  XMLHttpRequest.prototype.send = () => {};
  globalThis.fetch = () => new Promise(() => {});
  Storage.prototype.setItem = Storage.prototype.removeItem = () => {};
  location.reload();
}
