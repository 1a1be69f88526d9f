import { rootProps } from '../root';
import type { RootProps } from '../types';
import styles from './Logo.module.css';
import sprite from './logos.svg?url';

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

interface LogoProps extends RootProps {
  name: string;
}

/** The mark of a banner; one that the kit doesn't know gets a plain storefront. */
export function Logo({ name, ...rest }: LogoProps) {
  return (
    <svg {...rootProps(rest, styles.root)} data-logo={name} aria-hidden="true">
      <use href={`${sprite}#${name in BANNER_NAMES ? name : 'none'}`} />
    </svg>
  );
}
