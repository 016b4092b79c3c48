/** Idle time (ms) before background work starts. The pauses between the steps of the app's start are shorter. */
const IDLE_TIME = 1000;

/** Number of tasks that a person waits for. */
let tasks = 0;
let restsFrom = performance.now() + IDLE_TIME;
let timer: ReturnType<typeof setTimeout> | undefined;
const waiting: (() => void)[] = [];

function schedule(): void {
  clearTimeout(timer);
  if (tasks || !waiting.length) return;
  timer = setTimeout(() => waiting.splice(0).forEach((goOn) => goOn()), restsFrom - performance.now());
}

/** Call this when something begins that a person waits for, and the returned function when it ends. */
export function beginWork(): () => void {
  tasks++;
  schedule();
  return () => {
    tasks--;
    restsFrom = performance.now() + IDLE_TIME;
    schedule();
  };
}

/** Resolves when the app is idle: the current screen has loaded, and background work may start. */
export const whenIdle = (): Promise<void> =>
  new Promise((resolve) => {
    waiting.push(resolve);
    schedule();
  });
