import type { IStateTag } from '@mobile/ondra-br-common-components';
import { soldOutTag } from '@mobile/task-kind';
import type { IRupture } from './rupture';

export const getRowTags = ({ is_product_replaced, stock }: IRupture): IStateTag[] => [
  is_product_replaced
    ? { text: 'Item Substituído', status: 'orange' }
    : { text: 'Item Faltante', status: 'sky-blue' },
  ...soldOutTag(stock),
];
