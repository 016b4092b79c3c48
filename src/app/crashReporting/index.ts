import { initCodePushFlow } from './codeUpdate';
import { initialiseFlagSmith } from '../flags/FlagSmithSetup';
import { initialiseSentry } from './crashReporting';

export { codepushRestartConfig, initCodePushFlow } from './codeUpdate';
export { initialiseSentry, startTransaction } from './crashReporting';

/** The order counts: crash reporting and the updates take their options from the flags. */
export async function startOutsideServices(): Promise<void> {
  await initialiseFlagSmith();
  await initialiseSentry();
  void initCodePushFlow();
}
