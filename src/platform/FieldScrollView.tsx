/** A plain scroll view: in a browser, `scroll-margin` in public/index.html keeps the focused field in view. */
export { ScrollView as FieldScrollView } from './ScrollView';
