/** A browser has no back button of this kind. */
export const holdBackButton = () => () => {};
export const canSwipeBack = () => false;
