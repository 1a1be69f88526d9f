import type { CSSProperties } from 'react';

interface EmptySpaceProps {
  height: number;
  /** There for others. */
  borderBottom?: boolean;
  style?: CSSProperties;
}

export const EmptySpace = ({ height, borderBottom = false, style }: EmptySpaceProps) => (
  <div style={{ height, ...(borderBottom && { borderBottom: '1px solid #F5F5F5' }), ...style }} />
);
