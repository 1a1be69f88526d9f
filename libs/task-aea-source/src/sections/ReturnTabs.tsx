import { AlertTimeLeft } from '@mobile/ondra-br-common-components';
import { XTabs } from '@team_tovi/kelpa';
import type { Tab } from './tabs';

interface ReturnTabsProps {
  labels: Record<Tab, string>;
  /** The tasks of each tab. Absent while they are being loaded. */
  tasks?: Record<Tab, unknown[]>;
  tab: Tab;
  setTab(tab: Tab): void;
  size?: 's';
}

/** The tabs "pending" and "returned". Below them stands how much time is left today, if the open tab has tasks. */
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
      onTabChange={(key) => setTab(key as Tab)}
    />
    {tasks && tasks[tab].length > 0 && <AlertTimeLeft hourToInitShow={12} hourToExpire={17} />}
  </>
);
