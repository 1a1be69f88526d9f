import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { HeaderSectionProductList } from '@mobile/ondra-br-common-components';
import { XPage } from '@team_tovi/kelpa';
import { useLayoutEffect } from 'react';
import { eventOf } from '../kind/event-of';
import { useTaskKind } from '../kind/kind-context';
import { hasCount } from './has-count';
import { PriceChangeNotice } from './PriceChangeNotice';
import { TaskRows } from './TaskRows';
import { textTags } from './text-tags';

export function ProductList() {
  const state = useTaskKind();
  const { kind, store, setSelectTask, handleAnalytics } = state;
  const { push } = useNavigation();
  const goBack = useGoBack();
  useLayoutEffect(() => setSelectTask(undefined), [setSelectTask]);
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={goBack}
        tags={textTags(store?.Loja.id, kind.title)}
        title={state.selectedSection?.description}
        subtitle={
          kind.hasChannels
            ? `Central de Tarefas - ${state.selectedEcommerce?.description ?? ''}`
            : 'Central de Tarefas'
        }
        showPendings={!state.tasksLoading}
        pendings={state.filteredTasks.length}
        filterTop
        hasFilter={hasCount(state.countFilters) || state.taskOrderBy !== kind.defaultOrder}
        onClickFilter={() => {
          handleAnalytics(eventOf(kind.code, 'PROD_FILTER'));
          push(`${kind.path}/filter`, 'product');
        }}
      />
      <TaskRows />
      <PriceChangeNotice />
    </XPage>
  );
}
