/** So long nothing may be under way: one step of a start often begins the next. */
const QUIET = 1000;

let underWay = 0;
let quietFrom = performance.now() + QUIET;
let timer: ReturnType<typeof setTimeout> | undefined;
const waiting: (() => void)[] = [];

function look(): void {
  clearTimeout(timer);
  if (underWay || !waiting.length) return;
  timer = setTimeout(() => waiting.splice(0).forEach((goOn) => goOn()), quietFrom - performance.now());
}

/** Something that a person waits for begins. The result ends it. */
export function beginWork(): () => void {
  underWay++;
  look();
  return () => {
    underWay--;
    quietFrom = performance.now() + QUIET;
    look();
  };
}

/** Done when the screen in front is there with all that it has asked for: the moment for what nobody waits for. */
export const atRest = (): Promise<void> =>
  new Promise((resolve) => {
    waiting.push(resolve);
    look();
  });
