/**
 * What `import()` calls in the built app. In a browser the code that several screens share lies in two files: the
 * page names them without loading them (see scripts/sharedCode.ts), and here they come with the imports that need
 * them, once the first screen is drawn.
 */
const importModule = require('expo/internal/async-require-module');

/** A page in the background draws nothing: it doesn't wait for that. */
const firstScreenDrawn = () =>
  new Promise((resolve) => {
    new PerformanceObserver((entries, observer) => {
      if (!entries.getEntriesByName('first-contentful-paint').length) return;
      observer.disconnect();
      resolve();
    }).observe({ type: 'paint', buffered: true });
    setTimeout(resolve, 1000);
  });

let drawn;

const named = (name) => (typeof document === 'undefined' ? null : document.querySelector(`meta[name="${name}"]`));

async function importWithSharedCode(shared, module) {
  await (drawn ??= firstScreenDrawn());
  const [id, scripts] = module;
  const script = scripts?.[id];
  const more = named('more-shared-code');
  const needsMore = script && !more.dataset.without.split(' ').includes(script);
  // Each is loaded once; after a failure the next import tries again.
  const needed = [shared.content, needsMore && more.content, script].filter(Boolean);
  await Promise.all(needed.map((address) => globalThis.__loadBundleAsync(address)));
  return importModule(...module);
}

function importAfterStart(...module) {
  const shared = named('shared-code');
  return shared ? importWithSharedCode(shared, module) : importModule(...module);
}

module.exports = Object.assign(importAfterStart, importModule);
