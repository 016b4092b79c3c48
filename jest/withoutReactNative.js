/** What logic asks of React Native. */
const known = { AppState: { currentState: 'active' } };

/** Stands in for React Native in the tests of logic, which begin several times as fast without it. */
module.exports = new Proxy(known, {
  get(_, name) {
    if (name in known || typeof name === 'symbol' || name === '__esModule') return known[name];
    throw new Error(
      `${name} comes from React Native, and tests of logic run without it. A test that draws is called NAME.test.tsx. ` +
        'One that only waits takes waitFor from jest/waitFor.',
    );
  },
});
