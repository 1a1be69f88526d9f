import { XIcon } from '@team_tovi/kelpa';
import type { CSSProperties } from 'react';
import './Badge.css';

interface BadgeProps {
  value: string | number;
  /** What a filter's badge shows in place of its value. */
  label?: string;
  /** Grey in place of yellow. */
  secondary?: boolean;
  forFilter?: boolean;
  style?: CSSProperties;
  onClick?(value: string | number): void;
}

/**
 * A small pill with a text. With `forFilter` it has a cross, and a tap removes the filter. The group wants this option,
 * though no screen of this app uses it.
 */
export function Badge({ value, label, secondary, forFilter, style, onClick }: BadgeProps) {
  const kind = forFilter ? 'badge-filter-container' : 'badge-container';
  const props = { className: secondary ? `${kind} secondary` : kind, style };
  const content = forFilter ? (
    <>
      <span className="tag-text">{label ?? value}</span>
      <XIcon name="x-outline" size="xs" />
    </>
  ) : (
    value
  );
  return onClick ? (
    <button type="button" {...props} onClick={() => onClick(value)}>
      {content}
    </button>
  ) : (
    <span {...props}>{content}</span>
  );
}
