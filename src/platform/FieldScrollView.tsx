/** Shows the field that somebody writes in, with what follows it. In a browser the page's style sheet sees to that. */
export { ScrollView as FieldScrollView } from './ScrollView';
