/**
 * Gives each test file the address of its worker's marketplace and browser-like globals, with
 * storage that is kept in memory. It has to run before app code reads them.
 */
const ports = process.env.TEST_MARKETPLACE_PORTS?.split(',') ?? [];
const worker = Number(process.env.JEST_WORKER_ID ?? 1);
// Worker ids start at 1. With four ports, worker 3 takes index 2, and worker 5 wraps around to
// index 0.
process.env.EXPO_PUBLIC_MARKETPLACE_URL = `http://127.0.0.1:${ports[(worker - 1) % ports.length]}`;

// The app's modules for browsers expect a `window` and a `localStorage`.
globalThis.window ??= globalThis as unknown as typeof window;

const items = new Map<string, string>();
Object.defineProperty(globalThis, 'localStorage', {
  configurable: true,
  value: {
    getItem: (key: string) => items.get(key) ?? null,
    setItem: (key: string, value: string) => void items.set(key, String(value)),
    removeItem: (key: string) => void items.delete(key),
    clear: () => items.clear(),
    key: (index: number) => [...items.keys()][index] ?? null,
    get length() {
      return items.size;
    },
  },
});

export {};
