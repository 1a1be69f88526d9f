import { i18 } from '@team_tovi/core';
import { br } from './br';

const localize = i18({ br, en: {}, es: {} });

/** Some of the texts are also compared with what services answer: each has to stay as it is. */
export const _translate = (key: keyof typeof br): string => localize(key, '');
