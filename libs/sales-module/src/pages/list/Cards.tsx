import { VirtualList } from '@mobile/feature-kit';
import { useCallback, useMemo, useRef } from 'react';
import { XCardPercent } from '../../components/XCardPercent';
import { compareYears } from '../../figures/compare';
import type { ISalesRecord, SalesInfo } from '../../records';

interface CardsProps {
  rows: ISalesRecord[];
  measure: number;
  titleOf(info: SalesInfo): string;
  /** Changes when the titles do. */
  titleKey: string;
  onOpen(info: SalesInfo): void;
}

const idsOfRow = ({ info }: ISalesRecord) => `${info._id} ${info._sectorId} ${info._sectionId}`;

/** Some rows are no entity of their own, such as the services of one store: only their place tells them apart. */
const haveOwnIds = (rows: ISalesRecord[]) => new Set(rows.map(idsOfRow)).size === rows.length;

/** A row is drawn again for its own figures only, not for what else happens on the page. */
export function Cards({ rows, measure, titleOf, titleKey, onOpen }: CardsProps) {
  const latest = useRef({ titleOf, onOpen });
  latest.current = { titleOf, onOpen };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the titles are read through the reference
  const draw = useCallback(
    (sale: ISalesRecord) => (
      <XCardPercent
        title={latest.current.titleOf(sale.info)}
        {...compareYears(sale, measure)}
        onClick={() => latest.current.onOpen(sale.info)}
      />
    ),
    [measure, titleKey],
  );
  const keyOf = useMemo(
    () => (haveOwnIds(rows) ? idsOfRow : (row: ISalesRecord) => rows.indexOf(row)),
    [rows],
  );
  return <VirtualList items={rows} keyOf={keyOf} estimate={118} gap={12} row={draw} />;
}
