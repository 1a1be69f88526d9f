import { colorOf } from '../colors';
import { rootProps } from '../root';
import type { RootProps, Step } from '../types';
import iconSprite from './icons.svg?url';
import { ICONS, SYMBOLS } from './names';
import symbolSprite from './symbols.svg?url';
import styles from './XIcon.module.css';

const SIZES: Record<Step, string> = { xs: '16px', s: '20px', m: '24px', l: '32px', xl: '40px' };

export interface IconProps extends RootProps {
  name: string;
  size?: Step;
  color?: string;
}

/** An outline icon by name, in the colour of the text around it. */
export function XIcon({ name, size = 'm', color, ...rest }: IconProps) {
  const known = name in ICONS;
  if (!known) console.warn(`Unknown icon "${name}"`);
  const address = known ? `${iconSprite}#${name}` : `${symbolSprite}#generic-neutral`;
  return (
    <svg
      {...rootProps(rest, styles.root)}
      style={{ '--size': SIZES[size], color: colorOf(color), ...rest.style } as never}
      data-icon={name}
      aria-hidden="true"
    >
      <use href={address} />
    </svg>
  );
}

/** A two-toned pictogram by name. */
export function XSymbol({ name, size = 'm', color, ...rest }: IconProps) {
  const known = name in SYMBOLS;
  if (!known) console.warn(`Unknown pictogram "${name}"`);
  return (
    <svg
      {...rootProps(rest, styles.root)}
      style={{ '--size': SIZES[size], color: colorOf(color), ...rest.style } as never}
      data-symbol={name}
      aria-hidden="true"
    >
      <use href={`${symbolSprite}#${(known ? name : 'generic-neutral').replace(/ /g, '-')}`} />
    </svg>
  );
}
