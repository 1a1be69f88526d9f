import { LoadFailed, VirtualList } from '@mobile/feature-kit';
import { SectionButton } from '@mobile/ondra-br-common-components';
import { type ITaskSection, NothingPending } from '@mobile/task-kind';
import { XBody } from '@team_tovi/kelpa';
import { Placeholders } from './Placeholders';

interface SectionsProps {
  sections?: ITaskSection[];
  hasFailed: boolean;
  load(): void;
  titleOf?(description: string): string;
  open(description: string): void;
}

/** The sections or channels of the chosen stores that have something to do. */
export function Sections({ sections, hasFailed, load, titleOf, open }: SectionsProps) {
  if (hasFailed) {
    return (
      <XBody isFull>
        <LoadFailed load={load} />
      </XBody>
    );
  }
  if (sections?.length === 0) return <NothingPending />;
  return (
    <XBody>
      {!sections && <Placeholders />}
      <VirtualList
        items={sections ?? []}
        keyOf={({ description }) => description}
        estimate={82}
        gap={12}
        startsAtTop
        row={({ description, count }) => (
          <SectionButton
            section={titleOf ? titleOf(description) : description}
            count={count}
            onClick={() => open(description)}
          />
        )}
      />
    </XBody>
  );
}
