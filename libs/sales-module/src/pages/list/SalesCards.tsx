import { VirtualList } from '@mobile/feature-kit';
import { useCallback, useRef } from 'react';
import { XCardPercent } from '../../components/XCardPercent';
import { compareYears } from '../../figures/compare';
import type { ISalesRecord, SalesInfo } from '../../records';

interface SalesCardsProps {
  rows: ISalesRecord[];
  measure: number;
  /** Another order scrolls the list back to its top. */
  order: number;
  titleOf(info: SalesInfo): string;
  /** Has to change when `titleOf` does, to draw the cards again. */
  rerenderKey: string;
  onOpen(info: SalesInfo): void;
}

const idsOfRow = ({ info }: ISalesRecord) => `${info._id} ${info._sectorId} ${info._sectionId}`;

/** Each row is rendered again for its own figures only. */
export function SalesCards({
  rows,
  measure,
  order,
  titleOf,
  rerenderKey,
  onOpen,
}: SalesCardsProps) {
  const latest = useRef({ titleOf, onOpen });
  latest.current = { titleOf, onOpen };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the titles are read through the reference
  const renderRow = useCallback(
    (sale: ISalesRecord) => (
      <XCardPercent
        title={latest.current.titleOf(sale.info)}
        {...compareYears(sale, measure)}
        onClick={() => latest.current.onOpen(sale.info)}
      />
    ),
    [measure, rerenderKey],
  );
  return (
    <VirtualList
      items={rows}
      keyOf={idsOfRow}
      estimatedHeight={118}
      gap={12}
      scrollResetKey={`${measure} ${order}`}
      renderRow={renderRow}
    />
  );
}
