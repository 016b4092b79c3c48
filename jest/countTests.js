const { mkdirSync, writeFileSync } = require('node:fs');

/** Reporter that writes the numbers of passed and failed tests to a file, which `.ci/run` reads. */
module.exports = class CountTests {
  onRunComplete(_contexts, { numPassedTests, numFailedTests, numRuntimeErrorTestSuites }) {
    mkdirSync('dist/results', { recursive: true });
    const count = { passed: numPassedTests, failed: numFailedTests + numRuntimeErrorTestSuites };
    writeFileSync('dist/results/unit.json', JSON.stringify(count));
  }
};
