import { LoadFailed, VirtualList } from '@mobile/feature-kit';
import { SectionButton } from '@mobile/ondra-br-common-components';
import { type ITaskSection, NothingPending } from '@mobile/task-kind';
import { XBody, XEmptyState } from '@team_tovi/kelpa';
import { useChosenStores } from '../contexts/resume';
import { Placeholders } from './Placeholders';

interface SectionsProps {
  sections?: ITaskSection[];
  hasFailed: boolean;
  onRetry(): void;
  /** For channels, which come as codes. */
  titleOf?(description: string): string;
  onOpen(description: string): void;
}

/** The user has chosen another banner or region, and none of its stores yet. */
const NoStores = () => (
  <XBody isFull>
    <XEmptyState
      type="not-found"
      title="Nenhuma loja selecionada"
      subtitle="Volte e escolha as lojas em “Ver informação de”"
      centered
    />
  </XBody>
);

/** The sections or channels of the chosen stores that have something to do. */
export function Sections({ sections, hasFailed, onRetry, titleOf, onOpen }: SectionsProps) {
  const hasStores = useChosenStores().length > 0;
  if (hasFailed) {
    return (
      <XBody isFull>
        <LoadFailed onRetry={onRetry} />
      </XBody>
    );
  }
  if (sections?.length === 0) return hasStores ? <NothingPending /> : <NoStores />;
  return (
    <XBody>
      {!sections && <Placeholders />}
      <VirtualList
        items={sections ?? []}
        keyOf={({ description }) => description}
        estimatedHeight={82}
        gap={12}
        // The counts are loaded anew on the way back, so the list begins anew, too.
        forgetsScrollPosition
        renderRow={({ description, count }) => (
          <SectionButton
            section={titleOf ? titleOf(description) : description}
            count={count}
            onClick={() => onOpen(description)}
          />
        )}
      />
    </XBody>
  );
}
