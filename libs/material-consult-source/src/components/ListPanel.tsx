import { XBox, XButton, XEmptyState, XSkeleton } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import type { ProductList } from '../lists/use-product-list';
import { ListRow } from './ListRow';
import { useWait } from './use-wait';

interface ListPanelProps {
  list: Omit<ProductList<unknown>, 'rows'>;
  children: ReactNode;
}

/** What a tab shows of its list: the rows, or how it stands with them. */
export function ListPanel({ list, children }: ListPanelProps) {
  const { outcome, wait, empty, load } = list;
  useWait(outcome === 'loading' ? wait : undefined);
  if (outcome === 'loading') return <Bones />;
  if (outcome === 'none' && empty) return <XEmptyState type="not-found" {...empty} />;
  if (outcome !== 'failed') return children;
  return (
    <XBox horizontalAlign="center">
      <XEmptyState
        type="warning"
        title="Não foi possível carregar"
        subtitle="Verifique a conexão e tente novamente."
      />
      <XButton type="outline" icon="refresh-cw-outline" text="Tentar novamente" onClick={load} />
    </XBox>
  );
}

const Bones = () =>
  ['first', 'second', 'third'].map((row) => (
    <ListRow key={row}>
      <XSkeleton type="text" size="m" width="m" />
      <XSkeleton type="text" size="s" width="l" />
    </ListRow>
  ));
