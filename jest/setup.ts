declare global {
  var putBackNodeGlobals: () => void;
}

putBackNodeGlobals();

const ports = process.env.TEST_MARKETPLACE_PORTS?.split(',') ?? [];
const worker = Number(process.env.JEST_WORKER_ID ?? 1);
process.env.EXPO_PUBLIC_MARKETPLACE_URL = `http://127.0.0.1:${ports[(worker - 1) % ports.length]}`;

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

// No font arrives: it would redraw the icons, perhaps after their test has ended.
jest.mock('@/platform/fonts', () => ({ __esModule: true, loadFont: () => new Promise(() => {}) }));
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
require('react-native-reanimated').setUpTests();
require('react-native-gesture-handler/jestSetup');

export {};
