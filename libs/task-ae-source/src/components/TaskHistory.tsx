import type { ITaskHistory } from '@mobile/ondra-br-common-components';
import { BRASILIA_TIME, formatDateOrEmpty } from '@mobile/platform';
import { newestFirst } from '@mobile/task-kind';
import { XAlert, XBox, XCollapseCard, XDivider, XText } from '@team_tovi/kelpa';
import { Fragment } from 'react';
import type { IStockAdjustment } from '../stock-adjustment';
import { findActionType } from '../workflow/find-action-type';
import { StockAdjustCounterRow } from './StockAdjustCounterRow';

const REFUSAL_ACTIONS = ['REJECTED', 'RETURNED', 'DISCARTED'];

export const TaskHistory = ({ task }: { task: IStockAdjustment }) => (
  <XCollapseCard title="Histórico" defaultOpen>
    <XBox gap="m">
      {newestFirst(task).map((entry, index) => (
        <Fragment key={`${entry.date_action} ${entry.type_action}`}>
          {index > 0 && <XDivider />}
          <Entry {...entry} />
        </Fragment>
      ))}
    </XBox>
  </XCollapseCard>
);

/** Only a remark shows its day, too. `formatDate` calls the minutes "MM", except in the pattern with the weekday. */
const Entry = (entry: ITaskHistory) => {
  const { date_action, username_action, justification_action, type_action } = entry;
  return (
    <XBox gap="xs">
      <StockAdjustCounterRow
        label={findActionType(entry)}
        value={`${formatDateOrEmpty(date_action, 'HH:MM', BRASILIA_TIME)} hrs`}
      />
      <XText fontSize={11} weight="bold">
        {username_action}
      </XText>
      {justification_action && (
        <XAlert
          type={REFUSAL_ACTIONS.includes(type_action) ? 'error' : 'info'}
          title={justification_action}
        >
          {formatDateOrEmpty(date_action, 'ddd DD MMM. YYYY · HH:mm', BRASILIA_TIME)}
        </XAlert>
      )}
    </XBox>
  );
};
