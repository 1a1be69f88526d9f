import { XSkeleton, XTab } from '@team_tovi/kelpa';
import { type ReactNode, type RefObject, useLayoutEffect, useRef } from 'react';
import styles from './MenuHorizontal.module.css';

interface MenuHorizontalProps {
  label: string;
  selected: boolean;
  onSelect(): void;
}

/** How much of the chip before the chosen one stays in sight. */
const PREVIOUS_CHIP_PX = 20;

/** One chip of a `MenuRow`. */
export const MenuHorizontal = (props: MenuHorizontalProps) => <XTab type="outline" {...props} />;

interface MenuRowProps {
  /** Draws so many placeholders instead of the chips. */
  skeletons?: number;
  children?: ReactNode;
}

/** A row of chips that scrolls sideways. */
export function MenuRow({ skeletons = 0, children }: MenuRowProps) {
  const row = useRef<HTMLDivElement>(null);
  useScrollToSelected(row);
  return (
    <div ref={row} className={styles.row} role={skeletons ? undefined : 'tablist'}>
      {skeletons
        ? Array.from({ length: skeletons }, (_, index) => (
            <XSkeleton
              // biome-ignore lint/suspicious/noArrayIndexKey: placeholders that are all alike
              key={index}
              type="tag"
              size="xl"
              className={styles.placeholder}
            />
          ))
        : children}
    </div>
  );
}

/** A choice can change the order, and so move the chosen chip out of sight. */
function useScrollToSelected(row: RefObject<HTMLDivElement | null>) {
  const last = useRef<Element>(null);
  useLayoutEffect(() => {
    const selected = row.current?.querySelector('[aria-selected=true]') ?? null;
    if (!row.current || !selected || selected === last.current) return;
    last.current = selected;
    const chipBox = selected.getBoundingClientRect();
    const rowBox = row.current.getBoundingClientRect();
    if (chipBox.left >= rowBox.left && chipBox.right <= rowBox.right) return;
    row.current.scrollLeft += chipBox.left - rowBox.left - PREVIOUS_CHIP_PX;
  });
}
