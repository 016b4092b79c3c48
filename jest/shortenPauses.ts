/** Makes timers of this length last a hundredth of it until the mocks are restored; all others keep their time. */
export function shortenPauses(length: number): void {
  const start = globalThis.setTimeout;
  jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation(((step: () => void, ms?: number) => start(step, ms === length ? ms / 100 : ms)) as never);
}
