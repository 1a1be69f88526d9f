import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './Logo.module.css';

/** The banners of the group by their key, as people write them. */
export const BANNER_NAMES: Record<string, string> = {
  quenby: 'Quenby',
  lavrento: 'Lavrento',
  dorsavine: 'Dorsavine',
  tessar: 'Tessar',
  molvaney: 'Molvaney',
  vorn: 'Vorn',
  jemb: 'Jemb',
};

interface Mark {
  background: string;
  /** The line drawn on it, within 48 by 48. */
  path: string;
  /** The line's, like its `width`. */
  color?: string;
  width?: number;
}

const MARKS: Record<string, Mark | undefined> = {
  quenby: {
    background: '#19ad49',
    path: 'M32 23.5a8.5 8.5 0 1 1-17 0a8.5 8.5 0 0 1 17 0zM27 27l6 6',
  },
  lavrento: { background: '#e30918', path: 'M19 14.5v18h11' },
  dorsavine: { background: '#003595', path: 'M17.5 15v18h5a9 9 0 0 0 0-18z' },
  tessar: { background: '#f18a00', path: 'M16 15.5h16M24 15.5v18' },
  molvaney: { background: '#76bc21', path: 'M15 33V16l9 11 9-11v17' },
  vorn: { background: '#e8308a', path: 'M16 15.5l8 18 8-18' },
  jemb: { background: '#ffb900', path: 'M29 14.5v12.5a5.5 5.5 0 0 1-11 0', color: '#111418' },
};

const STOREFRONT: Mark = {
  background: '#e3e6ea',
  path: 'M16 24v9h16v-9M14 20l2.5-6h15l2.5 6a3.3 3.3 0 0 1-6.6 0a3.3 3.3 0 0 1-6.7 0a3.3 3.3 0 0 1-6.7 0z',
  color: '#4a525c',
  width: 2.5,
};

interface LogoProps extends RootProps {
  name: string;
}

/** A banner that the kit doesn't know gets a plain storefront. */
export function Logo({ name, ...rest }: LogoProps) {
  const { background, path, color = '#fff', width = 4.5 } = MARKS[name] ?? STOREFRONT;
  return (
    <svg {...rootProps(rest, styles.root)} viewBox="0 0 48 48" data-logo={name} aria-hidden="true">
      <circle cx="24" cy="24" r="24" fill={background} />
      <path
        d={path}
        fill="none"
        stroke={color}
        strokeWidth={width}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </svg>
  );
}
