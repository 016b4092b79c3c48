import { untilAnswered } from './untilAnswered';

/** A toast that still has to hide, or a poll that goes on, would keep a finished test run alive. */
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
