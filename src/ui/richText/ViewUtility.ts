import { getCardLogo } from './getCardLogo';
import { htmlParser } from './htmlParser';
import { getFormattedHTML, parseJobText } from './textPieces';

/** Converts data of the services into something that a screen can render. */
export const ViewUtility = { htmlParser, parseJobText, getFormattedHTML, getCardLogo };
