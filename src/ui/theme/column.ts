import { useWindowDimensions } from 'react-native';

/** Largest width (points) of a page's content, so that lines stay readable on a tablet. */
const WIDEST = 640;

/** Style for the content of a page. Headers and backgrounds don't need it: they take the whole width. */
export const column = { width: '100%', maxWidth: WIDEST, alignSelf: 'center' } as const;

/** The width of content with the style `column`. */
export const useColumnWidth = () => Math.min(useWindowDimensions().width, WIDEST);
