import { isValidElement, type ReactNode } from 'react';

/** Mostly addresses, keys and names of files: they may be wider than their card. */
const LONG_WORD = /[^\s-]{16}/;

/**
 * Whether a text has a word that has to be broken into parts, wherever in the content it stands. In other texts, a
 * narrow column would break even short words.
 */
export function hasLongWord(content: ReactNode): boolean {
  if (typeof content === 'string') return LONG_WORD.test(content);
  if (Array.isArray(content)) return content.some(hasLongWord);
  return isValidElement<{ children?: ReactNode }>(content) && hasLongWord(content.props.children);
}
