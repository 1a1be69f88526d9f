import { rootProps } from '../root';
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
  ground: string;
  /** The line drawn on it, within 48 by 48. */
  line: string;
  ink?: string;
  width?: number;
}

const MARKS: Record<string, Mark | undefined> = {
  quenby: { ground: '#19ad49', line: 'M32 23.5a8.5 8.5 0 1 1-17 0a8.5 8.5 0 0 1 17 0zM27 27l6 6' },
  lavrento: { ground: '#e30918', line: 'M19 14.5v18h11' },
  dorsavine: { ground: '#003595', line: 'M17.5 15v18h5a9 9 0 0 0 0-18z' },
  tessar: { ground: '#f18a00', line: 'M16 15.5h16M24 15.5v18' },
  molvaney: { ground: '#76bc21', line: 'M15 33V16l9 11 9-11v17' },
  vorn: { ground: '#e8308a', line: 'M16 15.5l8 18 8-18' },
  jemb: { ground: '#ffb900', line: 'M29 14.5v12.5a5.5 5.5 0 0 1-11 0', ink: '#111418' },
};

const STOREFRONT: Mark = {
  ground: '#e3e6ea',
  line: 'M16 24v9h16v-9M14 20l2.5-6h15l2.5 6a3.3 3.3 0 0 1-6.6 0a3.3 3.3 0 0 1-6.7 0a3.3 3.3 0 0 1-6.7 0z',
  ink: '#4a525c',
  width: 2.5,
};

interface LogoProps extends RootProps {
  name: string;
}

/** The mark of a banner; one that the kit doesn't know gets a plain storefront. */
export function Logo({ name, ...rest }: LogoProps) {
  const { ground, line, ink = '#fff', width = 4.5 } = MARKS[name] ?? STOREFRONT;
  return (
    <svg {...rootProps(rest, styles.root)} viewBox="0 0 48 48" data-logo={name} aria-hidden="true">
      <circle cx="24" cy="24" r="24" fill={ground} />
      <path
        d={line}
        fill="none"
        stroke={ink}
        strokeWidth={width}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </svg>
  );
}
