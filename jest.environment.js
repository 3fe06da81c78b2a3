const { setFlagsFromString } = require('node:v8');
const { runInNewContext } = require('node:vm');
const { testEnvironment } = require('jest-expo/android/jest-preset');

setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc');

// V8 keeps up to three gigabytes of earlier test files' modules, and Node frees them one by one before it exits. A
// worker that needs half a second for that is killed with a warning. So they are collected before each file, and a
// worker exits without freeing the rest.
if (process.argv[1].includes('jest-worker')) process.once('beforeExit', () => process.exit());

module.exports = class extends require(testEnvironment) {
  constructor(...args) {
    collectGarbage();
    super(...args);
  }
};
