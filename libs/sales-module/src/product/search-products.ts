import { searchRows } from '@mobile/platform';
import type { ISalesRecord } from '../records';

const textsOf = ({ info }: Pick<ISalesRecord, 'info'>) => [
  info._materialName,
  info._sku,
  info._ean,
];

export const searchProducts = <Row extends Pick<ISalesRecord, 'info'>>(
  sales: Row[],
  search: string,
): Row[] => searchRows(sales, search, textsOf);
