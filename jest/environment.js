const { testEnvironment } = require('jest-expo/jest-preset');

// Node takes about half a second to clear away the memory of many tests, and a worker that isn't gone by then counts as
// stuck. So it leaves without that, once nothing is left to do: what a test has left running still shows.
const isWorker = process.argv[1]?.endsWith('processChild.js');
if (isWorker) process.once('beforeExit', () => process.kill(process.pid, 'SIGKILL'));

module.exports = require(testEnvironment);
