import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { HeaderSectionProductList } from '@mobile/ondra-br-common-components';
import { XPage } from '@team_tovi/kelpa';
import { useLayoutEffect } from 'react';
import { eventOf } from '../kind/event-of';
import { useTaskKind } from '../kind/kind-context';
import { FIRST_SECTION_ORDER } from '../kind/use-task-list';
import { hasCount } from './has-count';
import { SectionCards } from './SectionCards';
import { textTags } from './text-tags';

export function SectionList() {
  const state = useTaskKind();
  const { kind, store, selectedEcommerce, setSelectedSection, handleAnalytics } = state;
  const { push } = useNavigation();
  const goBack = useGoBack();
  useLayoutEffect(() => setSelectedSection(undefined), [setSelectedSection]);
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={goBack}
        tags={textTags(
          store?.Loja.id,
          ...(kind.hasChannels ? [selectedEcommerce?.description] : []),
        )}
        title={kind.title}
        subtitle="Central de Tarefas"
        sticky={!kind.hasChannels}
        showPendings={!state.tasksLoading}
        pendings={state.filteredTasks.length}
        filterTop
        hasFilter={hasCount(state.countFilters) || state.sectionOrder !== FIRST_SECTION_ORDER}
        onClickFilter={() => {
          handleAnalytics(eventOf(kind.code, 'SECTION_FILTER'));
          push(`${kind.path}/filter`, 'section');
        }}
      />
      <SectionCards
        sections={state.sections}
        open={(description) => {
          setSelectedSection(description);
          handleAnalytics(eventOf(kind.code, 'PROD_LIST'), { section: description });
          push(`${kind.path}/list/products`);
        }}
      />
    </XPage>
  );
}
