/** What logic asks of React Native. */
const known = { AppState: { currentState: 'active' } };

/** Stands in for React Native in the tests of logic, which begin several times as fast without it. */
module.exports = new Proxy(known, {
  get(_, name) {
    if (name in known || typeof name === 'symbol' || name === '__esModule') return known[name];
    throw new Error(`${name} comes from React Native, without which tests of logic run. Call this one NAME.test.tsx.`);
  },
});
