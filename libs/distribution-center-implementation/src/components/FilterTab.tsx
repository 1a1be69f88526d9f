import { XTab } from '@team_tovi/kelpa';
import styles from './FilterTab.module.css';

interface FilterTabProps {
  tabs: readonly string[];
  current: string;
  setTab(tab: string): void;
}

export const FilterTab = ({ tabs, current, setTab }: FilterTabProps) => (
  <div className={styles.strip} role="tablist">
    {tabs.map((tab) => (
      <XTab
        key={tab}
        label={tab}
        size="l"
        selected={tab === current}
        onSelect={() => setTab(tab)}
      />
    ))}
  </div>
);
