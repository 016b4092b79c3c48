/** The phone has all code at hand, and a message may start it without any screen. */
export { default as Root } from './AppEntry';
