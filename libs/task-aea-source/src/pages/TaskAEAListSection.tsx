import { useNavigation } from '@mobile/feature-kit';
import { SectionCards, SectionList } from '@mobile/task-kind';
import { XBody, XBox } from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import { useTaskAEA } from '../contexts/AEAProvider';
import { groupByTab, type ReturnTab } from '../sections/group-by-tab';
import { ListCard } from '../sections/ListCard';
import { organize } from '../sections/organize';
import { ReturnTabs } from '../sections/ReturnTabs';
import { getOriginTitle } from '../workflow/origins';

const LABELS = { pending: 'Pendentes', returned: 'Devolvidos' };

/**
 * The sections that have tasks of the chosen origin. Tasks of the back office come in adjustment lists, each with its
 * own sections.
 */
export function TaskAEAListSection() {
  const state = useTaskAEA();
  const { area, origin = '', filteredTasks, tasksMissing, sectionOrder } = state;
  const { push } = useNavigation();
  const [tab, setTab] = useState<ReturnTab>('pending');

  const tabs = useMemo(
    () => groupByTab(filteredTasks.filter((task) => task.origin === origin)),
    [filteredTasks, origin],
  );
  const tasks = tabs[tab];
  const { lists, sections } = useMemo(
    () => organize(tasks, origin, sectionOrder),
    [tasks, origin, sectionOrder],
  );

  const open = (description: string, list_id?: string) => {
    state.selectSection({ description, origin, list_id });
    state.handleAnalytics('TAREF_AEA_PROD_LIST', { section: description });
    push(`${area.path}/list/products`, { activeTab: tab });
  };
  return (
    <SectionList
      state={state}
      sections={sections}
      tags={['Alerta de Estoque Atacado']}
      title={getOriginTitle(origin)}
      subtitle={area.subtitle}
      path={area.path}
      eventPrefix="TAREF_AEA"
      showPendings={false} // the tabs count them
      body={
        lists.length > 0 ? (
          <XBody>
            <XBox gap="m">
              {lists.map((list) => (
                <ListCard
                  key={list.id ?? ''}
                  list={list}
                  onOpen={(section) => open(section, list.id)}
                />
              ))}
            </XBox>
          </XBody>
        ) : (
          <SectionCards sections={sections} onOpen={open} missing={tasksMissing} />
        )
      }
    >
      <ReturnTabs
        labels={LABELS}
        tasks={tasksMissing ? undefined : tabs}
        tab={tab}
        setTab={setTab}
      />
    </SectionList>
  );
}
