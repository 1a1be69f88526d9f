import { useId } from 'react';
import { buttonProps, type TapHandler } from '../button-props';
import { XBadge, XBar } from '../feedback';
import { XSymbol } from '../icon';
import { cx, rootProps } from '../root-props';
import type { RootProps } from '../types';
import frame from './card.module.css';
import { formatPercent } from './format-percent';
import styles from './XCardProgress.module.css';

interface CardProgressProps extends RootProps {
  title: string;
  symbol: string;
  /** From 0 to 100, not always whole; left out while nobody knows it. */
  progress?: number;
  /** Open work; left out to show no badge. */
  count?: number;
  onClick: TapHandler;
}

/** The way into a work centre, with how far its work of the day has come. */
export function XCardProgress(props: CardProgressProps) {
  const { title, symbol, progress, count, onClick } = props;
  const id = useId();
  return (
    <div
      {...rootProps(props, frame.card, styles.root)}
      {...buttonProps(onClick, title, `${id}count ${id}percent`)}
    >
      <span className={frame.symbol}>
        <XSymbol name={symbol} />
      </span>
      <div className={styles.main}>
        <div className={styles.line}>
          <span className={cx(frame.title, styles.grow)}>{title}</span>
          {/* Until the progress is known, an empty place is kept for the badge. */}
          {(count !== undefined || progress === undefined) && (
            <span className={styles.badge}>
              {count !== undefined && <XBadge id={`${id}count`} count={count} />}
            </span>
          )}
        </div>
        <div className={styles.line}>
          <XBar className={styles.grow} progress={progress ?? 0} />
          <span id={`${id}percent`} className={styles.percent}>
            {/* The blank keeps the line's height. */}
            {progress === undefined ? '\u00a0' : formatPercent(progress)}
          </span>
        </div>
      </div>
    </div>
  );
}
