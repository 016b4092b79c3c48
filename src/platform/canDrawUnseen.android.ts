/** A phone's stack puts every screen that is drawn into its native views. */
export const canDrawUnseen = false;
