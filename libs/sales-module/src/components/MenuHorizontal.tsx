import { XSkeleton, XTab } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import styles from './MenuHorizontal.module.css';

interface MenuHorizontalProps {
  label: string;
  selected: boolean;
  onSelect(): void;
}

/** One chip of a row of siblings. */
export const MenuHorizontal = (props: MenuHorizontalProps) => <XTab type="outline" {...props} />;

interface MenuRowProps {
  /** Draws this many places in its stead. */
  skeletons?: number;
  children?: ReactNode;
}

export const MenuRow = ({ skeletons = 0, children }: MenuRowProps) => (
  <div className={styles.row} role={skeletons ? undefined : 'tablist'}>
    {skeletons
      ? Array.from({ length: skeletons }, (_, place) => (
          <XSkeleton
            // biome-ignore lint/suspicious/noArrayIndexKey: places that are all alike
            key={place}
            type="tag"
            size="xl"
            className={styles.place}
          />
        ))
      : children}
  </div>
);
