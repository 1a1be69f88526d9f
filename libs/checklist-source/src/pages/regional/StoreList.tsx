import { VirtualList } from '@mobile/feature-kit';
import { splitterList } from '@mobile/ondra-br-common-components';
import { useCallback, useMemo } from 'react';
import type { StoreStatistics } from '../../contexts/create-checklists';
import { StoreCard } from './StoreCard';
import styles from './StoreList.module.css';

interface Props {
  data: StoreStatistics[];
  /** Changes with the search and the order: then the list begins at its top. */
  scrollResetKey: string;
  onClick(item: StoreStatistics): void;
}

const keyOf = (pair: StoreStatistics[]) => pair.map(({ _id }) => _id).join();

/** The stores' cards, two in a row. */
export function StoreList({ data, scrollResetKey, onClick }: Props) {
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
    <VirtualList
      items={rows}
      scrollResetKey={scrollResetKey}
      keyOf={keyOf}
      renderRow={row}
      estimatedHeight={136}
      gap={12}
    />
  );
}
