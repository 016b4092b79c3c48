export { codepushRestartConfig, initCodePushFlow } from './codeUpdate';
export { initialiseSentry, startTransaction } from './crashReporting';
