import type { ITaskHistory } from '@mobile/ondra-br-common-components';
import { XBox, XDivider } from '@team_tovi/kelpa';
import { Fragment } from 'react';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { TaskAEAInfo } from './TaskAEAInfo';

interface HistoryEntriesProps {
  entries: ITaskHistory[];
  task: IWholesaleAdjustment;
}

export const HistoryEntries = ({ entries, task }: HistoryEntriesProps) => (
  <XBox gap="l">
    {entries.map((entry, at) => (
      <Fragment key={`${entry.date_action} ${entry.type_action}`}>
        {at > 0 && <XDivider />}
        <TaskAEAInfo entry={entry} task={task} />
      </Fragment>
    ))}
  </XBox>
);
