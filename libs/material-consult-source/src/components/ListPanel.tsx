import { LoadFailed } from '@mobile/feature-kit';
import { XEmptyState, XSkeleton, XText } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import type { ProductList } from '../lists/use-product-list';
import { ListRow } from './ListRow';

interface ListPanelProps {
  list: ProductList<unknown>;
  children: ReactNode;
}

/** A list's tab: placeholders, then the rows (`children`), or a word on why there are none. */
export function ListPanel({ list, children }: ListPanelProps) {
  const { isLoading, outcome, emptyState, load } = list;
  if (isLoading) return <LoadingRows loadingText={list.loadingText} />;
  if (outcome === 'none' && emptyState) return <XEmptyState type="not-found" {...emptyState} />;
  return outcome === 'failed' ? <LoadFailed onRetry={load} retriesOnceOnline /> : children;
}

/** So many placeholders fill the screen: what stands below must not move away from a finger when the rows come. */
const ROWS_PER_SCREEN = 10;

const LoadingRows = ({ loadingText }: { loadingText: string }) => (
  <div aria-busy="true">
    {Array.from({ length: ROWS_PER_SCREEN }, (_, row) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
      <ListRow key={row}>
        {row === 0 ? <XText color="dim">{loadingText}</XText> : <XSkeleton type="text" width="m" />}
        <XSkeleton type="text" width="xl" />
      </ListRow>
    ))}
  </div>
);
