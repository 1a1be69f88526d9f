import type { KeyboardEvent, MouseEvent } from 'react';

export type TapHandler = (event: MouseEvent<HTMLElement>) => void;

/**
 * Makes a button of an element that holds more than a button may, other buttons included.
 * @param name what screen readers call the button: its whole text, if no name is given
 * @param details the ids of the elements that say more
 */
export function buttonProps(onClick?: TapHandler, name?: string, details?: string) {
  if (!onClick) return {};
  return {
    role: 'button',
    tabIndex: 0,
    'aria-label': name,
    'aria-describedby': name && details,
    onClick,
    onKeyDown(event: KeyboardEvent<HTMLElement>) {
      // Keys of a button or field inside are its own.
      if (event.target !== event.currentTarget) return;
      if (event.key !== 'Enter' && event.key !== ' ') return;
      event.preventDefault();
      if (!event.repeat) event.currentTarget.click();
    },
  };
}
