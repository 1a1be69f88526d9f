import { VirtualList } from '@mobile/feature-kit';
import { XBody, XEmptyState } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { useApproval } from '../kind/kind-context';
import { ApprovalCard } from './ApprovalCard';
import { rowKey } from './row-key';
import type { ApprovalList } from './use-approval-list';

interface ApprovalCardsProps extends Pick<ApprovalList, 'search' | 'shown' | 'selection'> {
  /** It isn't known yet whether anything waits. */
  isComing: boolean;
  /** Above them, and gone once the user reads on. */
  children?: ReactNode;
}

const CARD_HEIGHT = 230;

export function ApprovalCards(props: ApprovalCardsProps) {
  const { search, shown, selection, isComing, children } = props;
  const { localize } = useApproval();
  if (shown.length > 0) {
    return (
      <XBody>
        {children}
        <VirtualList
          items={shown}
          keyOf={rowKey}
          estimate={CARD_HEIGHT}
          gap={12}
          row={(approval) => <ApprovalCard approval={approval} selection={selection} />}
        />
      </XBody>
    );
  }
  return (
    <XBody isFull>
      {children}
      {search ? (
        <XEmptyState
          type="not-found"
          title={localize('TXT_TITLE_SEARCH_NOT_FOUND')}
          subtitle={localize('TXT_SUBTITLE_SEARCH_NOT_FOUND')}
          centered
        />
      ) : (
        !isComing && (
          <XEmptyState type="up-to-date" title={localize('EMPTY_TITLE_NOTHING_TODO')} centered />
        )
      )}
    </XBody>
  );
}
