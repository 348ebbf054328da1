/** Lets the space bar press what is no button, as it ticks a browser's own radio buttons and check boxes. */
export const pressedBySpace = (press: () => void): object => ({
  onKeyDown(event: KeyboardEvent) {
    if (event.key !== ' ') return;
    event.preventDefault();
    press();
  },
});
