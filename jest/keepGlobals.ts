/**
 * Remembers Node's versions of these globals as it loads, and leaves a global function that
 * restores them. It therefore has to run before the preset's setup files, and the function after
 * them.
 */
const names = [
  'performance',
  'fetch',
  'Request',
  'Response',
  'Headers',
  'FormData',
  'Blob',
  'File',
  'AbortController',
  'AbortSignal',
  'URL',
  'URLSearchParams',
  'TextEncoder',
  'TextDecoder',
  'ReadableStream',
  'WritableStream',
  'TransformStream',
  'structuredClone',
];

/** Node's own globals, saved before the preset replaces them by React Native's. */
const kept = names.map((name) => [name, (globalThis as Record<string, unknown>)[name]] as const);

Object.defineProperty(globalThis, 'putBackNodeGlobals', {
  configurable: true,
  value: () => {
    for (const [name, value] of kept) {
      // Redefining a property also works where a getter has taken its place, unlike plain
      // assignment.
      Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
    }
  },
});
