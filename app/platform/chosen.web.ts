/** Says of a button that it stands for the present choice. In a browser such a button is pressed. */
export const chosenState = (isChosen: boolean): object => ({ 'aria-pressed': isChosen });
