import { LoadFailed, VirtualList } from '@mobile/feature-kit';
import { searchRows } from '@mobile/platform';
import { XBox, XEmptyState, XOptionRadioButton, XSearchInput, XSkeleton } from '@team_tovi/kelpa';
import { useMemo } from 'react';
import type { ISalesRecord, SalesInfo } from '../records';
import { useFreshSales } from '../state/use-fresh-sales';
import { useLoadStatus } from '../state/use-load-status';
import { useSales } from '../state/use-sales';
import { salesStorage } from '../storage/sales-storage';

const SKELETON_KEYS = [1, 2, 3, 4, 5, 6];

/** "B031" */
const codeOf = ({ _storeIdName, _id }: SalesInfo) => String(_storeIdName ?? _id ?? '');

const sortStores = (sales: ISalesRecord[] = []) =>
  [...sales].sort((a, b) => codeOf(a.info).localeCompare(codeOf(b.info)));

const textsOf = ({ info }: ISalesRecord) => [info._storeIdName];

interface StoreChoiceProps {
  storeLabelOf(info: SalesInfo): string;
  search: string;
  setSearch(typed: string): void;
}

/** All stores that the user may see. "Aplicar" opens the chosen one's dashboard. */
export function StoreChoice({ storeLabelOf, search, setSearch }: StoreChoiceProps) {
  const { storeId, setStoreId } = useSales();
  // The page below the dialog has loaded the stores already.
  const stores = useFreshSales('storesByModal', { refetchOnMount: false });
  const { sales } = stores;
  const { status, refetch } = useLoadStatus(stores);
  const allStores = useMemo(() => sortStores(sales), [sales]);
  const foundStores = useMemo(() => searchRows(allStores, search, textsOf), [allStores, search]);
  const select = (info: SalesInfo) => {
    setStoreId(info._id ?? 0);
    // Only other apps read this entry.
    void salesStorage.set('ftStoreId', info);
  };
  if (status === 'failed') return <LoadFailed onRetry={refetch} />;
  return (
    <XBox gap="m">
      <XSearchInput
        placeholder="Buscador"
        value={search}
        onChange={(event) => setSearch(event.target.value)}
      />
      {!foundStores.length && status === 'loaded' && (
        <XEmptyState type="not-found" title="Nenhuma loja encontrada" />
      )}
      {status === 'loading' &&
        SKELETON_KEYS.map((key) => <XSkeleton key={key} type="image" size="m" width="xl" />)}
      <VirtualList
        items={foundStores}
        keyOf={({ info }) => info._id ?? codeOf(info)}
        estimatedHeight={56}
        gap={8}
        scrollResetKey={search}
        renderRow={({ info }) => (
          <XOptionRadioButton
            label={storeLabelOf(info)}
            selected={info._id !== undefined && info._id === storeId}
            onChange={() => select(info)}
          />
        )}
      />
    </XBox>
  );
}
