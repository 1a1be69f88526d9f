import { XButtonIcon } from '../actions';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { CountStepper } from './CountStepper';
import styles from './XCardCounter.module.css';

interface CardCounterProps extends RootProps {
  title?: string;
  subtitle?: string;
  count: number;
  onChange(count: number): void;
  /** Lets the number be typed. */
  editable?: boolean;
  /** Most decimals that can be typed: none for what is counted by the piece. */
  decimals?: number;
  min?: number;
  max?: number;
  /** Adds a button that sets the count to 0. */
  showTrash?: boolean;
}

/** A card to count something in. */
export function XCardCounter(props: CardCounterProps) {
  const { title, subtitle, count, onChange, editable, decimals = 3, min, max, showTrash } = props;
  return (
    <fieldset {...rootProps(props, styles.root)} aria-label={title}>
      {(title || subtitle) && (
        <div className={styles.texts}>
          {title && <strong className={styles.title}>{title}</strong>}
          {subtitle && <span className={styles.subtitle}>{subtitle}</span>}
        </div>
      )}
      <div className={styles.controls}>
        {showTrash && (
          <XButtonIcon
            size="s"
            icon="trash-outline"
            type="default"
            label="Remover"
            disabled={count === 0}
            onClick={() => onChange(0)}
          />
        )}
        <CountStepper {...{ count, onChange, editable, decimals, min, max }} label={title} />
      </div>
    </fieldset>
  );
}
