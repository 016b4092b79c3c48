import { observable } from 'mobx';
import { isConnected } from '@/platform/network';
import { printLog } from './printLog';

/** The last answer about the phone's connection; screens that read it are redrawn. */
export const connection = observable({ isConnected: true });

export function networkCheck(): void {
  isConnected().then(
    (answer) => {
      connection.isConnected = answer;
      printLog('network check', answer);
    },
    () => {},
  );
}
