import { XBox, XButton } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { localize } from '../texts/localize';
import type { ApprovalList } from './use-approval-list';

interface SelectionRowProps extends Pick<ApprovalList, 'shown' | 'selection'> {
  /** Offers to choose nothing once everything is chosen. */
  canClear?: boolean;
  /** Stands beside the button "Selecionar itens". */
  children: ReactNode;
}

/** Leads into the selection of several approvals, and out of it. */
export function SelectionRow({ shown, selection, canClear, children }: SelectionRowProps) {
  const isAll = selection.selected.length >= shown.length;
  return (
    <XBox orientation="horizontal" verticalAlign="center" horizontalAlign="between" gap="s">
      {selection.isActive ? (
        <>
          <XButton
            type="outline"
            size="s"
            icon="x-outline"
            text={localize('LABEL_CANCEL')}
            onClick={selection.clearAndEnd}
          />
          {!isAll && (
            <XButton
              type="clear"
              size="s"
              text={localize('SELECT_ALL')}
              onClick={selection.selectShown}
            />
          )}
          {isAll && canClear && (
            <XButton
              type="clear"
              size="s"
              text={localize('UNSELECT_ALL')}
              onClick={selection.clear}
            />
          )}
        </>
      ) : (
        <>
          <XButton
            type="outline"
            size="s"
            text={localize('SELECT_ITENS')}
            onClick={selection.start}
          />
          {children}
        </>
      )}
    </XBox>
  );
}
