/**
 * What `import()` calls in the built app. In a browser the code that several screens share is a file
 * of its own: the page names it without loading it (see scripts/exportApp.ts), and here it comes with the
 * first import, once the first screen is drawn.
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

async function importWithSharedCode(address, importIt) {
  await (drawn ??= firstScreenDrawn());
  // Loaded once; after a failure the next import tries again.
  await globalThis.__loadBundleAsync(address);
  return importIt();
}

function importAfterStart(...module) {
  const shared = typeof document === 'undefined' ? null : document.querySelector('meta[name="shared-code"]');
  return shared ? importWithSharedCode(shared.content, () => importModule(...module)) : importModule(...module);
}

module.exports = Object.assign(importAfterStart, importModule);
