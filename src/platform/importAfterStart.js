/**
 * What `import()` calls in the built app. In a browser the code that several screens share lies in a few files: the
 * page names them without loading them (see scripts/sharedCode.ts), and here they come with the imports that need
 * them, once the splash is drawn.
 */
const importModule = require('expo/internal/async-require-module');

/**
 * Code that is here at once would keep the splash from being drawn. Where that takes longer, because the pictures
 * aren't here or because a page in the background draws nothing, the code goes first.
 */
const LONGEST_DRAWING = 150;

const splashDrawn = () =>
  new Promise((resolve) => {
    new PerformanceObserver((entries, observer) => {
      if (!entries.getEntriesByName('first-contentful-paint').length) return;
      observer.disconnect();
      resolve();
    }).observe({ type: 'paint', buffered: true });
    setTimeout(resolve, LONGEST_DRAWING);
  });

let drawn;

async function importWithSharedCode(shared, module) {
  await (drawn ??= splashDrawn());
  const [id, scripts] = module;
  const script = scripts?.[id];
  const needed = shared.filter(({ dataset }) => script && !dataset.without.split(' ').includes(script));
  // Each is loaded once; after a failure the next import tries again.
  const addresses = [...needed.map(({ content }) => content), script].filter(Boolean);
  await Promise.all(addresses.map((address) => globalThis.__loadBundleAsync(address)));
  return importModule(...module);
}

function importAfterStart(...module) {
  const shared = typeof document === 'undefined' ? [] : [...document.querySelectorAll('meta[name="shared-code"]')];
  return shared.length ? importWithSharedCode(shared, module) : importModule(...module);
}

module.exports = Object.assign(importAfterStart, importModule);
