// The real functions, since tests may replace them.
const { fetch, setTimeout } = globalThis;
const pending = new Set<Promise<unknown>>();

function follow<Result>(work: Promise<Result>, signal?: AbortSignal | null): Promise<Result> {
  const end = () => pending.delete(work);
  pending.add(work);
  work.then(end, end);
  // After an abort, reading the answer may never end.
  signal?.addEventListener('abort', end);
  return work;
}

globalThis.fetch = async (address, request) => {
  const answer = await follow(fetch(address, request));
  const read = answer.text.bind(answer);
  return Object.assign(answer, { text: () => follow(read(), request?.signal) });
};

/** Idle turns of the event loop after which no further request is expected. An event takes two turns to go out. */
const IDLE_TURNS = 3;

/** Waits until all requests are answered, including those that the app sends because of an answer. */
export async function untilAnswered(): Promise<void> {
  for (let idle = 0; idle < IDLE_TURNS; idle++) {
    await new Promise((resolve) => setTimeout(resolve, 0));
    if (pending.size) idle = -1;
  }
}
