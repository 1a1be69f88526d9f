import { TodaysAdjustmentDeadline } from '@mobile/task-kind';
import { XTabs } from '@team_tovi/kelpa';
import type { ReturnTab } from './group-by-tab';

interface ReturnTabsProps {
  labels: Record<ReturnTab, string>;
  /** The tasks of each tab. Absent while they are being loaded. */
  tasks?: Record<ReturnTab, unknown[]>;
  tab: ReturnTab;
  setTab(tab: ReturnTab): void;
  size?: 's';
}

/** The tabs "pending" and "returned", with the day's deadline if the open one has tasks. */
export const ReturnTabs = ({ labels, tasks, tab, setTab, size }: ReturnTabsProps) => (
  <>
    <XTabs
      size={size}
      tabs={(['pending', 'returned'] as const).map((key) => ({
        key,
        label: labels[key],
        count: tasks?.[key].length,
        type: 'outline',
      }))}
      defaultKey={tab}
      onTabChange={(key) => setTab(key as ReturnTab)}
    />
    {tasks && tasks[tab].length > 0 && <TodaysAdjustmentDeadline />}
  </>
);
