/** The browser has no chooser that the app could open: the app draws its own. */
export const openChooser = undefined;
export const Wheel = undefined;
