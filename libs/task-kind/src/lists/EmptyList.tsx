import { LoadFailed } from '@mobile/feature-kit';
import { XBody } from '@team_tovi/kelpa';
import { type ReactNode, useEffect } from 'react';
import type { MissingTasks } from './missing-tasks';
import { NothingPending } from './NothingPending';

interface EmptyListProps {
  missing?: MissingTasks;
  children?: ReactNode;
}

/**
 * Stands where a list has no tasks. It says that nothing is left to do only if that is known; else it waits, or offers
 * to load the tasks again.
 */
export function EmptyList({ missing, children = <NothingPending /> }: EmptyListProps) {
  useEffect(() => {
    if (missing?.areUnasked) missing.load();
  }, [missing]);
  if (!missing) return children;
  if (missing.areComing || missing.areUnasked) return <XBody skeleton />;
  return (
    <XBody isFull>
      <LoadFailed title="Não foi possível carregar as tarefas" load={missing.load} />
    </XBody>
  );
}
