import { LoadFailed } from '@mobile/feature-kit';
import { XEmptyState, XSkeleton } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import type { ProductList } from '../lists/use-product-list';
import { ListRow } from './ListRow';

interface ListPanelProps {
  list: ProductList<unknown>;
  children: ReactNode;
}

/** What a tab shows of its list: the rows, their place until they come, or why there are none. */
export function ListPanel({ list, children }: ListPanelProps) {
  const { isComing, outcome, empty, load } = list;
  if (isComing) return <RowsToCome />;
  if (outcome === 'none' && empty) return <XEmptyState type="not-found" {...empty} />;
  return outcome === 'failed' ? <LoadFailed load={load} /> : children;
}

/** As many as fill the screen: what stands below the rows must not move from under a finger when they come. */
const SCREENFUL = 10;

const RowsToCome = () => (
  <div aria-busy="true">
    {Array.from({ length: SCREENFUL }, (_, row) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
      <ListRow key={row}>
        <XSkeleton type="text" width="m" />
        <XSkeleton type="text" width="xl" />
      </ListRow>
    ))}
  </div>
);
