import { i18 } from '@team_tovi/core';
import { br } from './br';

const localize = i18({ br, en: {}, es: {} });

/** Gives a text of the goods receipt by its key. */
export const _translate = (key: keyof typeof br): string => localize(key, '');
