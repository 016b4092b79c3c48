/**
 * Takes the place of the bundler's `import()` in the built app. In a browser, the code that several screens share is in
 * a few files of its own (see scripts/sharedCode.ts). The page only names these files; they are loaded here, with the
 * first import that needs them.
 */
const importModule = require('expo/internal/async-require-module');

/** How often each script has failed to load. A browser may cache the bad answer, so each retry uses another address. */
const failures = new Map();

async function loadOnce(script) {
  const failed = failures.get(script) ?? 0;
  const address = failed ? `${script}?${failed}` : script;
  // If the answer isn't a script, loading still succeeds: only the browser's syntax error reveals it.
  let isScript = true;
  const onError = (event) => {
    if (!event.filename?.endsWith(address)) return;
    isScript = false;
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  addEventListener('error', onError, true);
  try {
    await globalThis.__loadBundleAsync(address);
    if (!isScript)
      throw Object.assign(new Error(`The answer for ${address} is no script`), { name: 'AsyncRequireError' });
  } catch (error) {
    failures.set(script, failed + 1);
    throw error;
  } finally {
    removeEventListener('error', onError, true);
  }
}

/** Loads a script with one retry: the first failure may date from when it was downloaded in advance. */
const load = (script) => loadOnce(script).catch(() => loadOnce(script));

async function importWithSharedCode(shared, module) {
  const [id, scripts] = module;
  const script = scripts?.[id];
  const needed = shared.filter(({ dataset }) => script && !dataset.without.split(' ').includes(script));
  // Each file is loaded once. After a failure the next import tries again.
  const addresses = [...needed.map(({ content }) => content), script].filter(Boolean);
  await Promise.all(addresses.map(load));
  return importModule(...module);
}

function importAfterStart(...module) {
  const shared = typeof document === 'undefined' ? [] : [...document.querySelectorAll('meta[name="shared-code"]')];
  return shared.length ? importWithSharedCode(shared, module) : importModule(...module);
}

module.exports = Object.assign(importAfterStart, importModule);
