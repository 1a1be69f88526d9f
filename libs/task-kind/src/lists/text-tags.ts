import type { HeaderTag } from '@team_tovi/kelpa';

/** Plain tags of a page's header. One without a text keeps the line's height. */
export const textTags = (...texts: (string | undefined)[]): HeaderTag[] =>
  texts.map((text = '') => ({ text, type: 'text' }));
