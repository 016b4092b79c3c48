export { initCodePushFlow } from './codeUpdate';
export { initialiseSentry } from './crashReporting';
