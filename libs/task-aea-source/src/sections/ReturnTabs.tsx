import { AlertTimeLeft } from '@mobile/ondra-br-common-components';
import { XTabs } from '@team_tovi/kelpa';
import type { Tab } from './tabs';

interface ReturnTabsProps {
  labels: Record<Tab, string>;
  /** What there is to do in each; nothing while nobody knows. */
  tasks?: Record<Tab, unknown[]>;
  tab: Tab;
  setTab(tab: Tab): void;
  size?: 's';
}

/** The two tabs of a list and, while there is something to do in the open one, the time that is left for it. */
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
