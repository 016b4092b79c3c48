// The real ones, whatever a test does to them.
const { fetch, setTimeout } = globalThis;
const underWay = new Set<Promise<unknown>>();

globalThis.fetch = (...request) => {
  const answer = fetch(...request);
  const whole = answer.then((response) => response.clone().arrayBuffer()).catch(() => {});
  underWay.add(whole);
  void whole.then(() => underWay.delete(whole));
  return answer;
};

/** What an answer leads to begins within so many timers without a delay: an event goes out after two. */
const STEPS = 3;

/** Waits until everything that the app has asked for is answered, also what it asks for because of an answer. */
export async function untilAnswered(): Promise<void> {
  do {
    await Promise.all(underWay);
    for (let step = 0; step < STEPS; step++) await new Promise((resolve) => setTimeout(resolve, 0));
  } while (underWay.size);
}
