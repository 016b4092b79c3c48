/**
 * Reloads the page. On a slow line the old page goes on running for a while, so it is hidden and can no longer send
 * requests or change the storage.
 */
export function reloadPage(): void {
  document.documentElement.hidden = true;
  XMLHttpRequest.prototype.send = () => {};
  globalThis.fetch = () => new Promise(() => {});
  Storage.prototype.setItem = Storage.prototype.removeItem = () => {};
  location.reload();
}
