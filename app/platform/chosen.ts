/** Says of a button that it stands for the present choice. */
export const chosenState = (isChosen: boolean): object => ({ 'aria-selected': isChosen });
