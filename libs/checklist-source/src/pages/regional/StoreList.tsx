import { VirtualList } from '@mobile/feature-kit';
import { splitterList } from '@mobile/ondra-br-common-components';
import { useCallback, useMemo } from 'react';
import type { StoreStatistics } from '../../contexts/create-checklists';
import { StoreCard } from './StoreCard';
import styles from './StoreList.module.css';

interface Props {
  data: StoreStatistics[];
  /** For which they were searched. */
  search: string;
  onClick(item: StoreStatistics): void;
}

const keyOf = (pair: StoreStatistics[]) => pair.map(({ _id }) => _id).join();

/** Two stores beside each other, as many rows as are in sight. */
export function StoreList({ data, search, onClick }: Props) {
  const rows = useMemo(() => splitterList(data, 2), [data]);
  const row = useCallback(
    (pair: StoreStatistics[]) => (
      <div className={styles.row}>
        {pair.map((item) => (
          <StoreCard key={item._id} item={item} onClick={onClick} />
        ))}
      </div>
    ),
    [onClick],
  );
  return (
    <VirtualList items={rows} search={search} keyOf={keyOf} row={row} estimate={136} gap={12} />
  );
}
