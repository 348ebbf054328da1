/** A browser has no back button of this kind. */
export const holdBackButton = () => () => {};
