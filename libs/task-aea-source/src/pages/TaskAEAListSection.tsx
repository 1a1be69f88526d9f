import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { HeaderSectionProductList } from '@mobile/ondra-br-common-components';
import {
  DEFAULT_SECTION_ORDER,
  EmptyList,
  hasCount,
  SectionCards,
  textTags,
  useFreshLists,
} from '@mobile/task-kind';
import { XBody, XBox, XPage } from '@team_tovi/kelpa';
import { useLayoutEffect, useMemo, useState } from 'react';
import { Navigate } from 'react-router-dom';
import { useTaskAEA } from '../contexts/AEAProvider';
import { ListCard } from '../sections/ListCard';
import { organize } from '../sections/organize';
import { ReturnTabs } from '../sections/ReturnTabs';
import { byTab, type Tab } from '../sections/tabs';
import { originTitle } from '../workflow/origins';

const LABELS = { pending: 'Pendentes', returned: 'Devolvidos' };

/** Where in the store there is something to do about the tasks of one origin. */
export function TaskAEAListSection() {
  const { store, place, origin, filteredTasks, tasksMissing, ...state } = useTaskAEA();
  const { sectionOrder, setSelectedSection, chooseSection, handleAnalytics } = state;
  const { push } = useNavigation();
  const goBack = useGoBack();
  const [tab, setTab] = useState<Tab>('pending');
  useLayoutEffect(() => setSelectedSection(undefined), [setSelectedSection]);
  useFreshLists();

  const tabs = useMemo(
    () => byTab(filteredTasks.filter((task) => task.origin === origin)),
    [filteredTasks, origin],
  );
  const tasks = tabs[tab];
  const organized = useMemo(
    () => organize(tasks, origin ?? '', sectionOrder),
    [tasks, origin, sectionOrder],
  );
  // The browser has loaded the page anew: no origin is chosen any more.
  if (!origin) return <Navigate to={place.path} replace />;

  const open = (description: string, list_id?: string) => {
    chooseSection({ description, origin, list_id });
    handleAnalytics('TAREF_AEA_PROD_LIST', { section: description });
    push(`${place.path}/list/products`, { activeTab: tab });
  };
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={goBack}
        tags={textTags(store?.Loja.id, 'Alerta de Estoque Atacado')}
        title={originTitle(origin)}
        subtitle={place.area}
        filterTop
        hasFilter={hasCount(state.countFilters) || sectionOrder !== DEFAULT_SECTION_ORDER}
        onClickFilter={() => {
          handleAnalytics('TAREF_AEA_SECTION_FILTER');
          push(`${place.path}/filter`, 'section');
        }}
      >
        <ReturnTabs
          labels={LABELS}
          tasks={tasksMissing ? undefined : tabs}
          tab={tab}
          setTab={setTab}
        />
      </HeaderSectionProductList>
      {'sections' in organized ? (
        <SectionCards sections={organized.sections} open={open} missing={tasksMissing} />
      ) : organized.lists.length > 0 ? (
        <XBody>
          <XBox gap="m">
            {organized.lists.map((list) => (
              <ListCard
                key={list.id ?? ''}
                list={list}
                open={(section) => open(section, list.id)}
              />
            ))}
          </XBox>
        </XBody>
      ) : (
        <EmptyList missing={tasksMissing} />
      )}
    </XPage>
  );
}
