/** Named events with their payloads. Listeners of one name can be removed all at once. */
export function createEmitter<Events extends object>() {
  const listeners = new Map<keyof Events, Set<(payload: never) => void>>();
  return {
    addListener<Name extends keyof Events>(name: Name, listener: (payload: Events[Name]) => void): () => void {
      const known = listeners.get(name) ?? new Set();
      listeners.set(name, known.add(listener));
      // Works on the set itself, so a late call after `removeAllListeners` leaves newer listeners
      // alone.
      return () => known.delete(listener);
    },
    removeAllListeners: (name: keyof Events): void => {
      listeners.delete(name);
    },
    emit<Name extends keyof Events>(name: Name, payload: Events[Name]): void {
      // Goes over a copy: a listener added during the round is first called at the next `emit`,
      // and one removed meanwhile still gets this payload.
      for (const listener of [...(listeners.get(name) ?? [])]) (listener as (payload: Events[Name]) => void)(payload);
    },
  };
}

export type AddListener<Events extends object> = ReturnType<typeof createEmitter<Events>>['addListener'];
