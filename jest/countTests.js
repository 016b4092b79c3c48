const { mkdirSync, writeFileSync } = require('node:fs');

/** Leaves the number of passed and failed tests where `.ci/run` adds them up. */
module.exports = class CountTests {
  onRunComplete(_contexts, { numPassedTests, numFailedTests, numRuntimeErrorTestSuites }) {
    mkdirSync('dist/results', { recursive: true });
    const count = { passed: numPassedTests, failed: numFailedTests + numRuntimeErrorTestSuites };
    writeFileSync('dist/results/unit.json', JSON.stringify(count));
  }
};
