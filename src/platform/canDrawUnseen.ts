/** Whether a screen can be drawn before it opens. A browser leaves out what isn't displayed. */
export const canDrawUnseen = true;
