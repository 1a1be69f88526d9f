import type { CSSProperties } from 'react';

/** The scale of gaps, spaces and sizes. */
export type Step = 'xs' | 's' | 'm' | 'l' | 'xl';

/** What every component takes on its root, beside its own properties. */
export interface RootProps {
  className?: string;
  style?: CSSProperties;
  id?: string;
  [data: `data-${string}`]: string | number | boolean | undefined;
}

/** The colours of tags, texts and icons. */
export type Color =
  | 'black'
  | 'gray'
  | 'green'
  | 'green-check'
  | 'orange'
  | 'pink'
  | 'purple'
  | 'red'
  | 'red-refuse'
  | 'sky-blue'
  | 'yellow'
  | 'turquoise'
  | 'white';

export type Tone = 'darkest' | 'dark' | 'medium' | 'dim' | 'disabled' | 'light';

export type TagState =
  'error' | 'success' | 'warning' | 'info' | 'info-orange' | 'info-pink' | 'neutral';
