import { i18 } from '@team_tovi/core';
import { br } from './br';

/** Portuguese only: in other languages every text is empty. */
const localize = i18({ br, en: {}, es: {} });

export const _translate = (key: keyof typeof br): string => localize(key, '');
