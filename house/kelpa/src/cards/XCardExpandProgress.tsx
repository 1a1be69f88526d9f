import { useState } from 'react';
import { buttonProps, type TapHandler } from '../button-props';
import { XBar } from '../feedback';
import { XIcon } from '../icon';
import { mapWithIndexKeys } from '../layout';
import { cx, rootProps } from '../root-props';
import type { RootProps } from '../types';
import frame from './card.module.css';
import styles from './XCardExpandProgress.module.css';

interface CardExpandProgressProps extends RootProps {
  title: string;
  /** From 0 to 100, for the bar. */
  progress: number;
  /** The figure beside the title: a percentage or an amount. */
  progressDescription: string;
  hideProgressBar?: boolean;
  /** The arrow points to where the tap leads, and not up or down. */
  arrowRight?: boolean;
  /** Where the tap goes when there is nothing to unfold. */
  onClick?: TapHandler;
  items?: { text: string; progress: number; description: string }[];
}

/** One share of a whole, and the shares that it is made of. */
export function XCardExpandProgress(props: CardExpandProgressProps) {
  const { title, progress, progressDescription, hideProgressBar, arrowRight, items = [] } = props;
  const [open, setOpen] = useState(false);
  const unfolds = items.length > 0;
  const arrow = arrowRight ? 'right' : open ? 'up' : 'down';
  const tap = unfolds ? () => setOpen(!open) : props.onClick;
  return (
    <div {...rootProps(props, frame.card, styles.root)}>
      <div
        {...buttonProps(tap, title)}
        {...(unfolds && { 'aria-expanded': open })}
        className={styles.head}
      >
        <div className={styles.line}>
          <span className={cx(frame.title, styles.title)}>{title}</span>
          <strong className={styles.figure}>
            {progressDescription}
            {(arrowRight || unfolds) && (
              <XIcon name={`chevron-${arrow}-outline`} size="xs" color="dim" />
            )}
          </strong>
        </div>
        {!hideProgressBar && <XBar progress={progress} />}
      </div>
      {open && (
        <ul className={styles.items}>
          {mapWithIndexKeys(items, (item) => (
            <li>
              <div className={styles.line}>
                <span className={styles.title}>{item.text}</span>
                <span className={styles.figure}>{item.description}</span>
              </div>
              {!hideProgressBar && <XBar progress={item.progress} />}
            </li>
          ))}
        </ul>
      )}
    </div>
  );
}
