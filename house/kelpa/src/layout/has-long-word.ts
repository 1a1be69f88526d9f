import { isValidElement, type ReactNode } from 'react';

/** An address, a key or the name of a file: no common word is as long, and no card wide enough. */
const LONG_WORD = /[^\s-]{16}/;

/** Whether a text has a word that has to be broken into parts, wherever in the content it stands. */
export function hasLongWord(content: ReactNode): boolean {
  if (typeof content === 'string') return LONG_WORD.test(content);
  if (Array.isArray(content)) return content.some(hasLongWord);
  return isValidElement<{ children?: ReactNode }>(content) && hasLongWord(content.props.children);
}
