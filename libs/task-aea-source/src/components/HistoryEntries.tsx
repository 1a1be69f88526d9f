import type { ITaskHistory } from '@mobile/ondra-br-common-components';
import { mapWithIndexKeys, XBox, XDivider } from '@team_tovi/kelpa';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { TaskAEAInfo } from './TaskAEAInfo';

interface HistoryEntriesProps {
  entries: ITaskHistory[];
  task: IWholesaleAdjustment;
}

export const HistoryEntries = ({ entries, task }: HistoryEntriesProps) => (
  <XBox gap="l">
    {mapWithIndexKeys(entries, (entry) => (
      <>
        {entry !== entries[0] && <XDivider />}
        <TaskAEAInfo entry={entry} task={task} />
      </>
    ))}
  </XBox>
);
