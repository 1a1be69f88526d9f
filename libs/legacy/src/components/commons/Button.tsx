import { XIcon } from '@team_tovi/kelpa';
import type { CSSProperties, ReactNode } from 'react';
import './Button.css';

interface ButtonProps {
  /** With `storeButton`, what follows "{{s}}" stands small on a line of its own. */
  label?: string;
  disabled?: boolean;
  onClick?(): void;
  size?: 'full' | 'small';
  type?: 'primary' | 'secondary' | 'link' | 'section' | 'with-icon-info';
  style?: CSSProperties;
  textStyle?: CSSProperties;
  className?: string;
  icon?: ReactNode;
  /** In place of the chevron at the end. */
  sectionIcon?: ReactNode;
  badgeCounter?: number;
  /** The label has two lines: see `label`. */
  storeButton?: boolean;
  /** Shows a placeholder instead of the button. */
  loading?: boolean;
}

const joinClasses = (...parts: (string | false | undefined)[]) => parts.filter(Boolean).join(' ');

/**
 * A button of the receiving protocol. It uses the types "primary" and "secondary", with an icon at most. All else is for
 * modules that are built elsewhere. Their styles may name the `ab__` classes, too.
 */
export function Button(props: ButtonProps) {
  const { label, disabled = false, size = 'full', type = 'primary', icon, badgeCounter } = props;
  if (props.loading) return <span className="ab__loading" aria-busy="true" />;
  const chevron = props.sectionIcon ?? <XIcon name="chevron-right-outline" size="s" />;
  return (
    <button
      type="button"
      className={joinClasses(
        'ondra-button-component',
        props.className,
        disabled && 'disabled',
        size,
        type,
        !label && 'no-label',
      )}
      style={props.style}
      disabled={disabled}
      onClick={props.onClick}
    >
      {icon && <span className={joinClasses('ab__left-icon', !label && 'no-label')}>{icon}</span>}
      {label && <Label {...props} label={label} />}
      {type === 'with-icon-info' && (
        <span className="check-icon">
          <XIcon name="check-bold" size="xs" />
        </span>
      )}
      {(type === 'section' || type === 'with-icon-info') && (
        <span className="ab__section-icon">{chevron}</span>
      )}
      {badgeCounter ? <span className="ab__badge">{badgeCounter}</span> : null}
    </button>
  );
}

function Label({ label, storeButton, textStyle }: ButtonProps & { label: string }) {
  const [first, second] = storeButton ? label.split('{{s}}') : [label];
  if (second === undefined) return <span style={textStyle}>{label}</span>;
  return (
    <span>
      {first}
      <span className="ab__store">{second}</span>
    </span>
  );
}
