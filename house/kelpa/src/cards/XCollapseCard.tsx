/*
 * Shows a head that is one button, with content below it that a tap unfolds or folds. The open
 * state comes from the caller if `open` is given, and otherwise from the card's own state, which
 * starts at `defaultOpen`.
 */
import { type ReactNode, useId, useRef, useState } from 'react';
import { XIcon } from '../icon';
import { Collapsible } from '../media/Collapsible';
import { cx, rootProps } from '../root-props';
import type { RootProps } from '../types';
import frame from './card.module.css';
import styles from './XCollapseCard.module.css';

interface CollapseCardProps extends RootProps {
  title: string;
  description?: string;
  /**
   * 0 is shown, too; only undefined leaves the figure out.
   */
  count?: number;
  defaultOpen?: boolean;
  /** For screens that open and close the card themselves. */
  open?: boolean;
  onToggle?(open: boolean): void;
  children?: ReactNode;
}

/** A card whose content unfolds at a tap on its title. */
export function XCollapseCard(props: CollapseCardProps) {
  const { title, description, count, defaultOpen = false, onToggle, children } = props;
  const [uncontrolledOpen, setUncontrolledOpen] = useState(defaultOpen);
  // With `open` given, a tap only reports through `onToggle`, and the card stays as it is until
  // the caller passes the new value.
  const open = props.open ?? uncontrolledOpen;
  const id = useId();
  const card = useRef<HTMLDivElement>(null);
  const toggle = () => {
    setUncontrolledOpen(!open);
    // Gets the state that the tap asks for: true when the card was closed.
    onToggle?.(!open);
    // What unfolds at the lower edge would stay out of sight.
    const show = () => card.current?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
    // `open` is still the value from before the tap, so this scrolls only on unfolding. The wait
    // for the next frame lets React render the open card first.
    if (!open) requestAnimationFrame(show);
  };
  return (
    <div ref={card} {...rootProps(props, frame.card, styles.root)}>
      <button
        type="button"
        className={styles.head}
        aria-expanded={open}
        aria-label={title}
        aria-describedby={`${id}description ${id}count`}
        onClick={toggle}
      >
        <span className={styles.texts}>
          <span className={cx(frame.title, styles.line)}>{title}</span>
          {description && (
            <span id={`${id}description`} className={cx(frame.detail, styles.line)}>
              {description}
            </span>
          )}
        </span>
        {count !== undefined && (
          <span id={`${id}count`} className={frame.count}>
            {count}
          </span>
        )}
        <XIcon name={open ? 'chevron-up-outline' : 'chevron-down-outline'} size="s" />
      </button>
      <Collapsible open={open} className={styles.body}>
        {children}
      </Collapsible>
    </div>
  );
}
