/** The only part of React Native that stores and other logic use. */
const known = { AppState: { currentState: 'active', addEventListener: () => ({ remove() {} }) } };

/** Replaces React Native in tests that draw nothing, which start several times as fast without it. */
module.exports = new Proxy(known, {
  get(_, name) {
    if (name in known || typeof name === 'symbol' || name === '__esModule') return known[name];
    throw new Error(`${name} is part of React Native, which only tests named NAME.test.tsx have. Rename this one.`);
  },
});
