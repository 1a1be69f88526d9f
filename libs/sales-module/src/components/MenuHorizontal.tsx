import { XSkeleton, XTab } from '@team_tovi/kelpa';
import { type ReactNode, type RefObject, useLayoutEffect, useRef } from 'react';
import styles from './MenuHorizontal.module.css';

interface MenuHorizontalProps {
  label: string;
  selected: boolean;
  onSelect(): void;
}

/** What is seen of the chip before it. */
const SIDE = 20;

/** One chip of a row of siblings. */
export const MenuHorizontal = (props: MenuHorizontalProps) => <XTab type="outline" {...props} />;

interface MenuRowProps {
  /** Draws this many places in its stead. */
  skeletons?: number;
  children?: ReactNode;
}

export function MenuRow({ skeletons = 0, children }: MenuRowProps) {
  const row = useRef<HTMLDivElement>(null);
  useChosenInSight(row);
  return (
    <div ref={row} className={styles.row} role={skeletons ? undefined : 'tablist'}>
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
}

/** Once chosen, a chip may change its place: the row goes along, as far as it must. */
function useChosenInSight(row: RefObject<HTMLDivElement | null>) {
  const last = useRef<Element>(null);
  useLayoutEffect(() => {
    const chosen = row.current?.querySelector('[aria-selected=true]') ?? null;
    if (!row.current || !chosen || chosen === last.current) return;
    last.current = chosen;
    const [own, around] = [chosen, row.current].map((it) => it.getBoundingClientRect());
    if (!own || !around || (own.left >= around.left && own.right <= around.right)) return;
    row.current.scrollLeft += own.left - around.left - SIDE;
  });
}
