import { VirtualList } from '@mobile/feature-kit';
import { XBody, XEmptyState } from '@team_tovi/kelpa';
import { localize } from '../texts/localize';
import { ApprovalCard } from './ApprovalCard';
import { rowKey } from './row-key';
import type { ApprovalList } from './use-approval-list';

interface ApprovalCardsProps
  extends Pick<ApprovalList, 'search' | 'scrollResetKey' | 'shown' | 'selection'> {
  /** An empty list doesn't say yet that nothing waits. */
  hidesEmptyText: boolean;
}

const CARD_HEIGHT = 230;

/** The cards, or the reason why there are none. */
export function ApprovalCards(props: ApprovalCardsProps) {
  const { search, scrollResetKey, shown, selection, hidesEmptyText } = props;
  if (shown.length > 0) {
    return (
      <XBody>
        <VirtualList
          items={shown}
          keyOf={rowKey}
          estimatedHeight={CARD_HEIGHT}
          gap={12}
          scrollResetKey={scrollResetKey}
          renderRow={(approval) => <ApprovalCard approval={approval} selection={selection} />}
        />
      </XBody>
    );
  }
  return (
    <XBody isFull>
      {search ? (
        <XEmptyState
          type="not-found"
          title={localize('TXT_TITLE_SEARCH_NOT_FOUND')}
          subtitle={localize('TXT_SUBTITLE_SEARCH_NOT_FOUND')}
          centered
        />
      ) : (
        !hidesEmptyText && (
          <XEmptyState type="up-to-date" title={localize('EMPTY_TITLE_NOTHING_TODO')} centered />
        )
      )}
    </XBody>
  );
}
