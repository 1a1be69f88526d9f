import { isValidElement, type ReactNode } from 'react';

/** Longer than any that a card shows beside another: an address, a key, the name of a file. */
const LONG_WORD = /[^\s-]{16}/;

export function hasLongWord(content: ReactNode): boolean {
  if (typeof content === 'string') return LONG_WORD.test(content);
  if (Array.isArray(content)) return content.some(hasLongWord);
  return isValidElement<{ children?: ReactNode }>(content) && hasLongWord(content.props.children);
}
