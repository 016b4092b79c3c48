/*
 * Hands the callback to the native drag event, so no pause has to be measured.
 */
import type { reportScrollGestures as InBrowser } from './scrollGestures';

export const reportScrollGestures: typeof InBrowser = (onBegin) => ({ onScrollBeginDrag: onBegin });
