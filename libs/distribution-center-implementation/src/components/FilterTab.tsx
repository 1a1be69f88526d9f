import { XTab } from '@team_tovi/kelpa';
import { useEffect, useRef } from 'react';
import styles from './FilterTab.module.css';

interface FilterTabProps {
  tabs: readonly string[];
  current: string;
  setTab(tab: string): void;
}

/** A page's tabs, in a row that scrolls sideways. */
export function FilterTab({ tabs, current, setTab }: FilterTabProps) {
  const strip = useRef<HTMLDivElement>(null);
  const index = tabs.indexOf(current);
  // The chosen tab may lie out of sight, for instance when it was chosen on another page.
  useEffect(() => {
    const tab = strip.current?.children[index];
    if (!(tab instanceof HTMLElement) || !strip.current) return;
    const room = strip.current.clientWidth - tab.offsetWidth;
    strip.current.scrollTo({ left: tab.offsetLeft - room / 2 });
  }, [index]);
  return (
    <div ref={strip} className={styles.strip} role="tablist">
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
}
