// The real ones, whatever a test does to them.
const { fetch, setTimeout } = globalThis;
const underWay = new Set<Promise<unknown>>();

function follow<Result>(work: Promise<Result>, signal?: AbortSignal | null): Promise<Result> {
  const end = () => underWay.delete(work);
  underWay.add(work);
  work.then(end, end);
  // The text of an answer that was given up may stay out for ever.
  signal?.addEventListener('abort', end);
  return work;
}

globalThis.fetch = async (address, request) => {
  const answer = await follow(fetch(address, request));
  const read = answer.text.bind(answer);
  return Object.assign(answer, { text: () => follow(read(), request?.signal) });
};

/** What an answer leads to begins within so many timers without a delay: an event goes out after two. */
const STEPS = 3;

/** Waits until everything that the app has asked for is answered, also what it asks for because of an answer. */
export async function untilAnswered(): Promise<void> {
  for (let quiet = 0; quiet < STEPS; quiet++) {
    await new Promise((resolve) => setTimeout(resolve, 0));
    if (underWay.size) quiet = -1;
  }
}
