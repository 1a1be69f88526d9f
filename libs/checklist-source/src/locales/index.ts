import { i18 } from '@team_tovi/core';
import { br } from './br';

const lookUp = i18({ en: {}, es: {}, br });

/** By its key in `br.ts`; '' if there is none. The app speaks Portuguese only. */
export const text = (key: keyof typeof br): string => lookUp(key, '');
