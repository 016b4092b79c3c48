import { untilAnswered } from './untilAnswered';

/** All timers that a test file has started. They are cancelled after its tests, or a polling store would go on. */
const timers = new Set<NodeJS.Timeout>();

for (const name of ['setTimeout', 'setInterval'] as const) {
  const start = globalThis[name] as (...args: unknown[]) => NodeJS.Timeout;
  const startKept = (...args: unknown[]) => {
    const timer = start(...args);
    timers.add(timer);
    return timer;
  };
  Object.assign(globalThis, { [name]: Object.assign(startKept, start) });
}

afterAll(async () => {
  await untilAnswered();
  timers.forEach((timer) => clearTimeout(timer));
});
