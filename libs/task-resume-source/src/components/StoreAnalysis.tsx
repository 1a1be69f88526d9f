import { useSelection, VirtualList } from '@mobile/feature-kit';
import { XBox, XEmptyState, XModal, XTabs, XTextField } from '@team_tovi/kelpa';
import { useMemo } from 'react';
import { type IStoreStats, splitByRate } from '../stats/stats';
import { CardStatsCollapse } from './CardStatsCollapse';

/** The open tab and the search, which outlive the dialog. */
export interface AnalysisView {
  /** "Detratores" or "Promotores". */
  tab: 'bads' | 'goods';
  search: string;
}

interface StoreAnalysisProps {
  title: string;
  stores: IStoreStats[];
  view: AnalysisView;
  setView(view: AnalysisView): void;
  onClose(): void;
}

const keyOf = ({ id }: IStoreStats) => id;

/**
 * The stores that have done little of a kind's tasks ("Detratores"), and those that have done most of them
 * ("Promotores").
 */
export function StoreAnalysis({ title, stores, view, setView, onClose }: StoreAnalysisProps) {
  const groups = useMemo(() => splitByRate(stores, view.search), [stores, view.search]);
  const shown = groups[view.tab];
  // The cards can't keep this: the list removes those that are out of sight.
  const opened = useSelection({ items: shown, keyOf });
  return (
    <XModal
      visible
      title={title}
      subtitle="Análise por Lojas"
      header={
        <XBox gap="m">
          <XTextField
            icon="search-outline"
            placeholder="Pesquisar"
            value={view.search}
            onChange={({ target }) => setView({ ...view, search: target.value })}
          />
          <XTabs
            tabs={[
              { key: 'bads', label: 'Detratores', count: groups.bads.length },
              { key: 'goods', label: 'Promotores', count: groups.goods.length },
            ]}
            defaultKey={view.tab}
            onTabChange={(tab) => setView({ ...view, tab: tab as AnalysisView['tab'] })}
          />
        </XBox>
      }
      actions={[{ key: 'back', text: 'Voltar', type: 'solid' }]}
      onActionClick={onClose}
      onClose={onClose}
    >
      {shown.length === 0 && (
        <XEmptyState
          centered
          type={view.search ? 'not-found' : 'all-in-order'}
          title={view.search ? 'Nenhum registro encontrando' : 'Você tem tudo em ordem'}
        />
      )}
      <VirtualList
        items={shown}
        keyOf={keyOf}
        estimatedHeight={72}
        gap={8}
        forgetsScrollPosition
        scrollResetKey={view.search}
        renderRow={(store) => (
          <CardStatsCollapse
            store={store}
            isOpen={opened.isSelected(store)}
            onToggle={() => opened.toggle(store)}
          />
        )}
      />
    </XModal>
  );
}
