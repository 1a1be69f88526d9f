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
 * Says that nothing is left to do only if that is known. Otherwise it waits for the tasks, or offers to load them
 * again.
 */
export function EmptyList({ missing, children = <NothingPending /> }: EmptyListProps) {
  useEffect(() => {
    if (missing?.areNotRequested) missing.load();
  }, [missing]);
  if (!missing) return children;
  if (missing.areLoading || missing.areNotRequested) return <XBody skeleton />;
  return (
    <XBody isFull>
      <LoadFailed
        title="Não foi possível carregar as tarefas"
        onRetry={missing.load}
        retriesOnceOnline
      />
    </XBody>
  );
}
