/**
 * What `import()` calls in the built app. In a browser the code that several screens share lies in a few files: the
 * page names them without loading them (see scripts/sharedCode.ts), and here they come with the imports that need
 * them.
 */
const importModule = require('expo/internal/async-require-module');

/** How often a script has come to nothing. A browser may keep that answer: the next try goes to an address of its own. */
const failures = new Map();

async function loadOnce(script) {
  const failed = failures.get(script) ?? 0;
  const address = failed ? `${script}?${failed}` : script;
  // The browser takes whatever answers for the script, and only reports that it can't be read.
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
      throw Object.assign(new Error(`Something else answers for ${address}`), { name: 'AsyncRequireError' });
  } catch (error) {
    failures.set(script, failed + 1);
    throw error;
  } finally {
    removeEventListener('error', onError, true);
  }
}

/** What was asked for ahead may have failed then. */
const load = (script) => loadOnce(script).catch(() => loadOnce(script));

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
