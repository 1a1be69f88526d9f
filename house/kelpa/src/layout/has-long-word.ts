import { isValidElement, type ReactNode } from 'react';

/** Only addresses, keys and names of files have words of 16 letters or more. Such a word may be wider than its card. */
const LONG_WORD = /[^\s-]{16}/;

/** Whether a text has a word that has to be broken into parts, wherever in the content it stands. */
export function hasLongWord(content: ReactNode): boolean {
  if (typeof content === 'string') return LONG_WORD.test(content);
  if (Array.isArray(content)) return content.some(hasLongWord);
  return isValidElement<{ children?: ReactNode }>(content) && hasLongWord(content.props.children);
}
