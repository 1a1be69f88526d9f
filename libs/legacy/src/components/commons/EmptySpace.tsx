import type { CSSProperties } from 'react';

interface EmptySpaceProps {
  height: number;
  /** The group wants this option, though no screen of this app uses it. */
  borderBottom?: boolean;
  style?: CSSProperties;
}

/** Keeps two things apart by so many pixels. */
export const EmptySpace = ({ height, borderBottom = false, style }: EmptySpaceProps) => (
  <div style={{ height, ...(borderBottom && { borderBottom: '1px solid #F5F5F5' }), ...style }} />
);
