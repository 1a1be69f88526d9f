import { i18 } from '@team_tovi/core';
import { br } from './br';

const lookUp = i18({ en: {}, es: {}, br });

export const text = (key: keyof typeof br): string => lookUp(key, '');
