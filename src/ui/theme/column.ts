import { useWindowDimensions } from 'react-native';

const WIDEST = 640;

/** For what a page holds: on a tablet it stays as narrow as one can take in, while headers and grounds take the whole width. */
export const column = { width: '100%', maxWidth: WIDEST, alignSelf: 'center' } as const;

/** The width of such a column that fills its window. */
export const useColumnWidth = () => Math.min(useWindowDimensions().width, WIDEST);
