import { notify, RestoreScroll, useNavigation } from '@mobile/feature-kit';
import type { TaskKind } from '@mobile/ondra-br-common-components';
import { XBox, XCard, XPullToRefresh } from '@team_tovi/kelpa';
import { useResume } from '../contexts/resume';
import { listedKinds } from '../kinds/listed-kinds';
import { Placeholders } from './Placeholders';

/** What waits in the chosen stores, kind by kind. */
export function TabTasks() {
  const {
    pendings: pendingByKind,
    summary,
    setCurrentTask,
    fetchOrganization: reloadCounts,
  } = useResume();
  const { push } = useNavigation();
  const kinds = listedKinds();

  const open = (kind: TaskKind) => {
    // The readings of the water meter (`muh`) have no lists.
    if (kind === 'muh') {
      return notify('warning', 'Tarefa disponível somente na central de tarefas');
    }
    setCurrentTask({ activeType: kind });
    push(`/menu/task/resume/${kind === 'are' ? 'ecommerce' : 'sections'}`);
  };
  return (
    <XPullToRefresh onRefresh={reloadCounts}>
      {summary.isLoading ? (
        <Placeholders count={kinds.length} />
      ) : (
        <XBox gap="m">
          {kinds.map(({ type, label, icon }) => (
            <XCard
              key={type}
              title={label}
              symbol={icon}
              count={pendingByKind?.[type] || undefined}
              onClick={() => open(type)}
            />
          ))}
          <RestoreScroll />
        </XBox>
      )}
    </XPullToRefresh>
  );
}
