import type { TagState } from '@team_tovi/kelpa';
import type { SalesInfo } from '../records';

/** The tags of products, by the codes that the service sends. */
export const productTags: Partial<Record<number, string>> = {
  0: 'Venda Padrão',
  1: 'OF3',
  2: 'Promoção',
  4: 'Inativo',
  6: 'Devolução',
};

/** Those of hidden tags are for apps that build on the sales modules. */
export const colorTags: Partial<Record<number, TagState>> = {
  1: 'info-pink',
  2: 'info',
  4: 'neutral',
  6: 'warning',
};

/** "Venda Padrão", "Inativo" and "Devolução". */
const HIDDEN_TAGS = [0, 4, 6];

/** The tags that a product's row shows. */
export const visibleTags = ({ _tags = [] }: SalesInfo) =>
  _tags.filter((tag) => !HIDDEN_TAGS.includes(tag));
