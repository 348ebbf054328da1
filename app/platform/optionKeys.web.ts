import type { FocusEvent, KeyboardEvent } from 'react';

const STEPS: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowLeft: -1, ArrowUp: -1 };

const optionsIn = (list: HTMLElement) => [
  ...list.querySelectorAll<HTMLElement>('[role=radio], [role=checkbox]'),
];

/** Makes a list of options one stop of the tab key, as a browser's own radio buttons are. Arrows lead from one to the next. */
export const walkedByArrows: object = {
  onFocus({ currentTarget: list, target, relatedTarget }: FocusEvent<HTMLElement>) {
    const options = optionsIn(list);
    // a finger or a mouse means the option that it is on
    if (!options.includes(target) || list.contains(relatedTarget) || !target.matches(':focus-visible'))
      return;
    (options.find((option) => option.ariaChecked === 'true') ?? options[0])?.focus();
  },
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const options = optionsIn(event.currentTarget);
    const place = event.target instanceof HTMLElement ? options.indexOf(event.target) : -1;
    if (place < 0) return;
    if (event.key === 'Tab') {
      // the others are no stops on the way out
      for (const option of options) option.tabIndex = -1;
      setTimeout(() => {
        for (const option of options) option.tabIndex = 0;
      });
    }
    const step = STEPS[event.key];
    if (!step) return;
    event.preventDefault();
    options[place + step]?.focus();
  },
};
