import { type KeyboardEvent, useEffect, useRef } from 'react';
import { XIcon } from '../icon';
import { useStateResetBy } from '../inputs/use-state-reset-by';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XTabs.module.css';

export interface TabEntry {
  key: string;
  label: string;
  icon?: string;
  count?: number;
  /** The only look that there is. */
  type?: 'outline';
  /** Marks the tab, unless there is a `defaultKey`. */
  isActive?: boolean;
  /** Not to be seen yet: only its place is kept, so that the other tabs don't move when it appears. */
  isReserved?: boolean;
}

export interface TabsProps extends RootProps {
  tabs: TabEntry[];
  /** The tab to mark. When the caller gives another key, the mark moves there. */
  defaultKey?: string;
  size?: 's';
  border?: 'none';
  skeleton?: boolean;
  onTabChange?(key: string): void;
}

/** Marks no tab when none has the key. */
export function XTabs(props: TabsProps) {
  const { tabs, skeleton, onTabChange } = props;
  const defaultKey = props.defaultKey ?? tabs.find((tab) => tab.isActive)?.key;
  const [selectedKey, setSelectedKey] = useStateResetBy(defaultKey, defaultKey);
  const strip = useRef<HTMLDivElement>(null);

  const selectedIndex = tabs.findIndex((tab) => tab.key === selectedKey);
  const hasScrolled = useRef(false);
  useEffect(() => {
    // The first tab is in sight from the start, and measuring it would hold up the page's first frame.
    if (selectedIndex <= 0 && !hasScrolled.current) return;
    hasScrolled.current = true;
    const tab = strip.current?.children[selectedIndex];
    if (!(tab instanceof HTMLElement) || !strip.current) return;
    // In the middle, the tab shows that there are others on both sides.
    const room = strip.current.clientWidth - tab.offsetWidth;
    strip.current.scrollTo({ left: tab.offsetLeft - room / 2 });
  }, [selectedIndex]);

  function select(key: string) {
    if (key === selectedKey) return;
    setSelectedKey(key);
    onTabChange?.(key);
  }
  function focusNeighbour(event: KeyboardEvent<HTMLElement>) {
    const step = { ArrowRight: 1, ArrowLeft: -1 }[event.key];
    if (!step) return;
    const all = [...event.currentTarget.querySelectorAll<HTMLElement>('[role="tab"]')];
    const next = all[all.indexOf(event.target as HTMLElement) + step];
    next?.focus();
    event.preventDefault();
  }
  return (
    <div
      {...rootProps(props, styles.root)}
      data-border={props.border}
      data-size={props.size}
      data-skeleton={skeleton || undefined}
    >
      <div ref={strip} className={styles.content} role="tablist" onKeyDown={focusNeighbour}>
        {tabs.map(({ key, label, icon, count, isReserved }) => (
          <button
            key={key}
            type="button"
            role="tab"
            className={styles.tab}
            data-reserved={isReserved || undefined}
            aria-selected={key === selectedKey}
            onClick={() => select(key)}
          >
            {icon && <XIcon name={icon} size="xs" />}
            <span>{label}</span>
            {count !== undefined && <span className={styles.count}>{count}</span>}
          </button>
        ))}
      </div>
    </div>
  );
}
