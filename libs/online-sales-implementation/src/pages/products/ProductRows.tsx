import { VirtualList } from '@mobile/feature-kit';
import {
  compareYears,
  formatTitle,
  formatValue,
  type ISalesRecord,
  toggleProduct,
  useSales,
  XCardPercent,
} from '@mobile/sales-module';
import { useCallback, useRef } from 'react';
import { CardProduct } from './CardProduct';

interface RowsProps {
  rows: ISalesRecord[];
  search: string;
  measure: number;
  /** Shows both years' figures of each product. */
  isComparing: boolean;
  /** Only given while products are being picked. */
  isPicked?(row: ISalesRecord): boolean;
  onOpen(row: ISalesRecord): void;
}

const keyOfProduct = ({ info }: ISalesRecord) => `${info._sku} ${info._ean}`;

/** A row is rendered again only for its own figures, and while products are picked. */
export function ProductRows({ rows, search, measure, isComparing, isPicked, onOpen }: RowsProps) {
  const {
    _translate,
    seeByLabels,
    customProductListArray: allPicked,
    setCustomProductListArray: setPicked,
  } = useSales();
  const latest = useRef({ onOpen, isPicked });
  latest.current = { onOpen, isPicked };
  const editMode = isPicked !== undefined;
  const picked = editMode ? allPicked : undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: other `picked` products mean other ticks
  const renderRow = useCallback(
    (sale: ISalesRecord) => {
      const open = () => latest.current.onOpen(sale);
      if (isComparing) {
        const title = formatTitle(sale.info._materialName);
        return <XCardPercent title={title} {...compareYears(sale, measure)} onClick={open} />;
      }
      return (
        <CardProduct
          sale={sale}
          translate={_translate}
          indicatorFilter={seeByLabels[measure] ?? ''}
          indicatorValue={formatValue(sale.current.indicators.currentValue, measure)}
          onClick={open}
          onChange={() => setPicked((before) => toggleProduct(before, sale))}
          editMode={editMode}
          selected={latest.current.isPicked?.(sale) ?? false}
        />
      );
    },
    [isComparing, measure, editMode, picked, _translate, seeByLabels, setPicked],
  );
  return (
    <VirtualList
      items={rows}
      keyOf={keyOfProduct}
      estimatedHeight={isComparing ? 118 : 123}
      gap={isComparing ? 12 : 0}
      // The `InfiniteList` around it keeps the place.
      forgetsScrollPosition
      scrollResetKey={search}
      renderRow={renderRow}
    />
  );
}
