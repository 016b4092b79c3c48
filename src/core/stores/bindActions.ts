/** Binds a store's methods, with the inherited ones, to the store, so that screens can pass them on as callbacks. */
export function bindActions(store: object): void {
  for (let type = Object.getPrototypeOf(store); type !== Object.prototype; type = Object.getPrototypeOf(type)) {
    for (const [name, { value }] of Object.entries(Object.getOwnPropertyDescriptors(type))) {
      if (typeof value !== 'function' || name === 'constructor' || Object.hasOwn(store, name)) continue;
      Object.defineProperty(store, name, { value: value.bind(store), configurable: true, writable: true });
    }
  }
}
