import { HIDDEN } from './hideHash';

const withoutQuery = (address: string): string => address.replace(/[?#].*$/s, '');

/** Replaces the file name in an address, since anybody who knows the address can read the file. */
export const hideFileName = (address: string): string => withoutQuery(address).replace(/[^/]*$/, HIDDEN);

const ADDRESS = /[a-z][a-z\d+.-]*:\/\/[^\s"<>]+/gi;
/** Matches the address of a file, except for scripts: the name of a script tells where an error comes from. */
const OF_A_FILE = /:\/\/.*\/[^/]+\.(?!(?:js|bundle)\b)[a-z\d]+\W*$/i;
const QUERY_OF_A_PATH = /\?[\w%.[\]-]+=[^\s"]*/g;

/** Removes queries and file names from all addresses in a text. They may contain personal data. */
export const hideAddresses = (text: string): string =>
  text
    .replace(ADDRESS, (address) => {
      const place = withoutQuery(address);
      return OF_A_FILE.test(place) ? hideFileName(place) : place;
    })
    .replace(QUERY_OF_A_PATH, '');
