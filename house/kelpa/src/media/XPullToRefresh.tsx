import { type ReactNode, useEffect, useRef, useState } from 'react';
import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { listenToPull } from './pull-gesture';
import styles from './XPullToRefresh.module.css';

interface PullToRefreshProps extends RootProps {
  onRefresh?(): unknown;
  children?: ReactNode;
}

/** Reloads its content when the user pulls it down from the very top of the page. */
export function XPullToRefresh({ onRefresh, children, ...rest }: PullToRefreshProps) {
  const root = useRef<HTMLDivElement>(null);
  const refresh = useRef(onRefresh);
  const [isRefreshing, setRefreshing] = useState(false);

  useEffect(() => {
    refresh.current = onRefresh;
  });

  useEffect(() => {
    const area = root.current;
    if (!area || isRefreshing) return;
    return listenToPull(area, {
      // Without React, which would be too slow: the content must keep up with the finger.
      onMove: (distance) => {
        area.toggleAttribute('data-pulling', true);
        area.style.setProperty('--pull', `${distance}`);
      },
      onRelease: () => {
        area.removeAttribute('data-pulling');
        area.style.setProperty('--pull', '0');
      },
      onRefresh: () => {
        const done = refresh.current?.();
        if (!(done instanceof Promise)) return;
        setRefreshing(true);
        done.finally(() => setRefreshing(false));
      },
    });
  }, [isRefreshing]);

  return (
    <div
      {...rootProps(rest, styles.root)}
      ref={root}
      data-turning={isRefreshing || undefined}
      aria-busy={isRefreshing}
    >
      <span className={styles.mark} aria-hidden="true">
        <XIcon name="refresh-cw-outline" size="s" />
      </span>
      <div className={styles.content}>{children}</div>
    </div>
  );
}
