import type { TagState } from '@team_tovi/kelpa';
import type { SalesInfo } from '../records';

/** By the codes that the service sends. */
export const productTags: Partial<Record<number, string>> = {
  0: 'Venda Padrão',
  1: 'OF3',
  2: 'Promoção',
  4: 'Inativo',
  6: 'Devolução',
};

/** Only other apps show those of hidden tags. */
export const colorTags: Partial<Record<number, TagState>> = {
  1: 'info-pink',
  2: 'info',
  4: 'neutral',
  6: 'warning',
};

/** "Venda Padrão", "Inativo" and "Devolução". */
const HIDDEN_TAGS = [0, 4, 6];

export const visibleTags = ({ _tags = [] }: SalesInfo) =>
  _tags.filter((tag) => !HIDDEN_TAGS.includes(tag));
