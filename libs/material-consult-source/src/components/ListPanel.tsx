import { LoadFailed } from '@mobile/feature-kit';
import { XEmptyState } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import type { ProductList } from '../lists/use-product-list';

interface ListPanelProps {
  list: ProductList<unknown>;
  children: ReactNode;
}

/** What a tab shows of its list: the rows, or why there are none. */
export function ListPanel({ list, children }: ListPanelProps) {
  const { outcome, empty, load } = list;
  if (outcome === 'none' && empty) return <XEmptyState type="not-found" {...empty} />;
  return outcome === 'failed' ? <LoadFailed load={load} /> : children;
}
