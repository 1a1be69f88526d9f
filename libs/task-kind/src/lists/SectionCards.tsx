import { VirtualList } from '@mobile/feature-kit';
import { SectionButton } from '@mobile/ondra-br-common-components';
import { XBody } from '@team_tovi/kelpa';
import { type ReactNode, useCallback } from 'react';
import type { ITaskSection } from '../rules/sections';
import { EmptyList } from './EmptyList';
import type { MissingTasks } from './missing-tasks';

interface SectionCardsProps {
  sections: ITaskSection[];
  /** Filter and order as text. When it changes, the list starts at its top again. */
  scrollResetKey?: string;
  onOpen(description: string): void;
  missing?: MissingTasks;
  emptyState?: ReactNode;
}

const keyOf = ({ description }: ITaskSection) => description;

/** A card for each part of a list that is too long to be read at once. */
export function SectionCards({
  sections,
  scrollResetKey,
  onOpen,
  missing,
  emptyState,
}: SectionCardsProps) {
  const row = useCallback(
    ({ description, count }: ITaskSection) => (
      <SectionButton section={description} count={count} onClick={() => onOpen(description)} />
    ),
    [onOpen],
  );
  if (!sections.length) return <EmptyList missing={missing}>{emptyState}</EmptyList>;
  return (
    <XBody>
      <VirtualList
        items={sections}
        scrollResetKey={scrollResetKey}
        keyOf={keyOf}
        renderRow={row}
        estimatedHeight={82}
        gap={12}
      />
    </XBody>
  );
}
