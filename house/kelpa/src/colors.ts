import type { Color, Tone } from './types';

const COLORS: Record<Color | Tone, string> = {
  black: 'var(--ink)',
  gray: 'var(--text-soft)',
  green: 'var(--success)',
  'green-check': 'var(--success)',
  orange: 'var(--warning)',
  pink: 'var(--color-pink)',
  purple: 'var(--color-purple)',
  red: 'var(--error)',
  'red-refuse': 'var(--error)',
  'sky-blue': 'var(--info)',
  yellow: 'var(--color-yellow)',
  turquoise: 'var(--color-turquoise)',
  white: '#ffffff',
  darkest: 'var(--ink)',
  dark: 'var(--ink)',
  medium: 'var(--text-soft)',
  dim: 'var(--text-dim)',
  // Not the grey of disabled things: screens write labels in this colour, which are there to be read.
  disabled: 'var(--text-dim)',
  light: '#ffffff',
};

/** A colour by the kit's name for it; any other text is a colour of the caller's own. */
export const getColor = (name?: string) => (name ? (COLORS[name as Color] ?? name) : undefined);
