/*
 * Asks for code with the sign-in record's storage key and ignores a failure.
 */
import { storageKeys } from '@/core/session/keys';
import { askForCode } from '@/platform/codeAhead';

askForCode(storageKeys.LOGIN_DATA).catch(() => {});
