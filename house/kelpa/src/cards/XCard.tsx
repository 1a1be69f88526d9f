import { type ReactNode, useId } from 'react';
import { buttonProps, type TapHandler } from '../button-props';
import { XIcon, XSymbol } from '../icon';
import { ParentTakesTapsContext } from '../parent-takes-taps-context';
import { cx, rootProps } from '../root-props';
import type { RootProps } from '../types';
import frame from './card.module.css';
import styles from './XCard.module.css';

const STATES = {
  check: 'check-bold',
  'not-applicable': 'minus-outline',
  refuse: 'close-outline',
};

interface CardProps extends RootProps {
  title?: ReactNode;
  description?: ReactNode;
  /** A pictogram. */
  symbol?: string;
  /** An outline icon, under either name. */
  icon?: string;
  icons?: string;
  count?: number | string;
  /** Draws a mark for this state in place of the chevron. */
  state?: keyof typeof STATES;
  size?: 's' | 'l';
  border?: 'shadow' | 'solid' | 'none';
  radius?: 'l' | 'xl';
  /** By default, only a card with a title and an `onClick` has one. */
  chevron?: boolean;
  /** Dims the card and takes its own tap away; buttons inside it still work. */
  disabled?: boolean;
  /** Holds the place of a card that is on its way. */
  skeleton?: boolean;
  onClick?: TapHandler;
  children?: ReactNode;
}

/** With `onClick`, the whole card is a button. */
export function XCard(props: CardProps) {
  const { title, description, symbol, icon = props.icons, count, state, children } = props;
  const { size, border = 'shadow', radius = 'xl', disabled, skeleton } = props;
  const onClick = skeleton ? undefined : props.onClick;
  const chevron = props.chevron ?? (title !== undefined && props.onClick !== undefined);
  const hasHead = [title, description, symbol, icon, count, state].some(
    (part) => part !== undefined,
  );
  const name = typeof title === 'string' ? title : undefined;
  const id = useId();
  const details = `${id}description ${id}count`;
  // A disabled card with content is a plain frame: if it were a disabled button, screen readers would call the buttons
  // inside disabled, too.
  const disabledButtonProps = onClick &&
    !children && {
      role: 'button',
      'aria-disabled': true,
      'aria-label': name,
      'aria-describedby': details,
    };
  // In a card that takes taps, pictures are no buttons of their own. A disabled card takes none.
  const content =
    onClick && children ? (
      <ParentTakesTapsContext value={!disabled}>{children}</ParentTakesTapsContext>
    ) : (
      children
    );
  return (
    <div
      {...rootProps(props, frame.card, styles.root, hasHead && styles.grid)}
      data-size={size}
      data-border={border}
      data-radius={radius}
      data-disabled={disabled || undefined}
      data-skeleton={skeleton || undefined}
      aria-hidden={skeleton || undefined}
      {...(disabled ? disabledButtonProps : buttonProps(onClick, name, details))}
    >
      {hasHead && (
        <>
          <div className={styles.head}>
            {(symbol || icon) && (
              <span className={frame.symbol}>
                {symbol ? <XSymbol name={symbol} /> : icon && <XIcon name={icon} />}
              </span>
            )}
            <div className={styles.texts}>
              {title !== undefined && <div className={cx(frame.title, styles.title)}>{title}</div>}
              {description && (
                <div id={`${id}description`} className={cx(frame.detail, styles.description)}>
                  {description}
                </div>
              )}
            </div>
          </div>
          <div className={styles.side}>
            {count !== undefined && (
              <span id={`${id}count`} className={frame.count}>
                {count}
              </span>
            )}
            {state ? (
              <span className={styles.state} data-state={state}>
                <XIcon name={STATES[state]} size="xs" />
              </span>
            ) : (
              chevron && <XIcon name="chevron-right-outline" size="s" color="dim" />
            )}
          </div>
        </>
      )}
      {hasHead && children ? <div className={styles.body}>{content}</div> : content}
    </div>
  );
}
