import type { Color, Tone } from './types';

const COLORS: Record<Color | Tone, string> = {
  black: '#111418',
  gray: '#4a525c',
  green: '#117a43',
  'green-check': '#117a43',
  orange: '#a15c00',
  pink: '#b0246b',
  purple: '#6a3fc4',
  red: '#c0261c',
  'red-refuse': '#c0261c',
  'sky-blue': '#1c5fae',
  yellow: '#7a5c00',
  turquoise: '#0b7285',
  white: '#ffffff',
  darkest: '#000000',
  dark: '#111418',
  medium: '#4a525c',
  dim: '#6b7480',
  disabled: '#8b939e',
  light: '#ffffff',
};

/** A colour by the kit's name for it; any other text is a colour of the caller's own. */
export const colorOf = (name?: string) => (name ? (COLORS[name as Color] ?? name) : undefined);
