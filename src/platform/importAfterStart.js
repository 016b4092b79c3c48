/**
 * What `import()` calls in the built app. In a browser the code that several screens share lies in a few files: the
 * page names them without loading them (see scripts/sharedCode.ts), and here they come with the imports that need
 * them.
 */
const importModule = require('expo/internal/async-require-module');

/** A browser takes a script that it has asked for ahead from there, even when that failed: only the next one is asked for. */
const load = (address) => globalThis.__loadBundleAsync(address).catch(() => globalThis.__loadBundleAsync(address));

async function importWithSharedCode(shared, module) {
  const [id, scripts] = module;
  const script = scripts?.[id];
  const needed = shared.filter(({ dataset }) => script && !dataset.without.split(' ').includes(script));
  // Each is loaded once; after a failure the next import tries again.
  const addresses = [...needed.map(({ content }) => content), script].filter(Boolean);
  await Promise.all(addresses.map(load));
  return importModule(...module);
}

function importAfterStart(...module) {
  const shared = typeof document === 'undefined' ? [] : [...document.querySelectorAll('meta[name="shared-code"]')];
  return shared.length ? importWithSharedCode(shared, module) : importModule(...module);
}

module.exports = Object.assign(importAfterStart, importModule);
