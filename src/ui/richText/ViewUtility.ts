import { getCardLogo } from './getCardLogo';
import { htmlParser } from './htmlParser';
import { getFormattedHTML, parseJobText } from './textPieces';

/** Makes what a screen can draw out of what the services send. */
export const ViewUtility = { htmlParser, parseJobText, getFormattedHTML, getCardLogo };
