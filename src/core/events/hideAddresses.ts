import { HIDDEN } from './hideHash';

const withoutQuery = (address: string): string => address.replace(/[?#].*$/s, '');

/** Whoever knows the address of a file can read it. Its host and folder stay. */
export const hideFileName = (address: string): string => withoutQuery(address).replace(/[^/]*$/, HIDDEN);

const ADDRESS = /[a-z][a-z\d+.-]*:\/\/[^\s"<>]+/gi;
/** The app's own scripts keep their names: they tell where an error comes from. */
const OF_A_FILE = /:\/\/.*\/[^/]+\.(?!(?:js|bundle)\b)[a-z\d]+\W*$/i;
const QUERY_OF_A_PATH = /\?[\w%.[\]-]+=[^\s"]*/g;

/** What was asked for in a query may be anything: a name, a number, an account. A text keeps the rest of its addresses. */
export const hideAddresses = (text: string): string =>
  text
    .replace(ADDRESS, (address) => {
      const place = withoutQuery(address);
      return OF_A_FILE.test(place) ? hideFileName(place) : place;
    })
    .replace(QUERY_OF_A_PATH, '');
