import { type KeyboardEvent, useEffect, useRef, useState } from 'react';
import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XTabs.module.css';

export interface TabEntry {
  key: string;
  label: string;
  icon?: string;
  count?: number;
  type?: 'outline';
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

/** A strip of tabs of which one is marked, or none when no tab has the key. */
export function XTabs(props: TabsProps) {
  const { tabs, skeleton, onTabChange } = props;
  const given = props.defaultKey ?? tabs.find((tab) => tab.isActive)?.key;
  /**
   * `key` is the marked tab. A tap changes it, and so does the caller by giving another key than before: `given` is the
   * caller's last one.
   */
  const [marked, setMarked] = useState({ given, key: given });
  const strip = useRef<HTMLDivElement>(null);
  if (marked.given !== given) setMarked({ given, key: given });

  const markedIndex = tabs.findIndex((tab) => tab.key === marked.key);
  const hasScrolled = useRef(false);
  useEffect(() => {
    // The first tab is in sight from the start, and looking for its place would hold up the page's first frame.
    if (markedIndex <= 0 && !hasScrolled.current) return;
    hasScrolled.current = true;
    const tab = strip.current?.children[markedIndex];
    if (!(tab instanceof HTMLElement) || !strip.current) return;
    const room = strip.current.clientWidth - tab.offsetWidth;
    strip.current.scrollTo({ left: tab.offsetLeft - room / 2 });
  }, [markedIndex]);

  function select(key: string) {
    if (key === marked.key) return;
    setMarked({ given, key });
    onTabChange?.(key);
  }
  function move(event: KeyboardEvent<HTMLElement>) {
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
      <div ref={strip} className={styles.content} role="tablist" onKeyDown={move}>
        {tabs.map(({ key, label, icon, count, isReserved }) => (
          <button
            key={key}
            type="button"
            role="tab"
            className={styles.tab}
            data-reserved={isReserved || undefined}
            aria-selected={key === marked.key}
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
