import { getColor } from '../colors';
import { rootProps } from '../root-props';
import type { RootProps, Step } from '../types';
import icons from './icons.generated.json';
import { isSection, SYMBOLS } from './names';
import sectionSprite from './sections.svg?url';
import symbolSprite from './symbols.svg?url';
import styles from './XIcon.module.css';

/** In px. */
const SIZES: Record<Step, number> = { xs: 16, s: 20, m: 24, l: 32, xl: 40 };

// Made by `npm run icons`. Icons are part of every first frame, so they come with the code: a sprite would be fetched.
const OUTLINES: Record<string, string | undefined> = icons;

export interface IconProps extends RootProps {
  name: string;
  size?: Step;
  color?: string;
}

/** An outline icon by name, in the colour of the text around it. Tests can find it by its `data-icon`. */
export function XIcon({ name, size = 'm', color, ...rest }: IconProps) {
  const outline = OUTLINES[name];
  if (!outline) {
    console.warn(`Unknown icon "${name}"`);
    return <XSymbol name="generic-neutral" size={size} color={color} {...rest} />;
  }
  return (
    <svg
      {...rootProps(rest, styles.root)}
      style={{ color: getColor(color), ...rest.style }}
      width={SIZES[size]}
      height={SIZES[size]}
      viewBox="0 0 256 256"
      data-icon={name}
      aria-hidden="true"
    >
      <path d={outline} />
    </svg>
  );
}

/** A two-toned pictogram by name. */
export function XSymbol({ name, size = 'm', color, ...rest }: IconProps) {
  const isKnown = name in SYMBOLS;
  if (!isKnown) console.warn(`Unknown pictogram "${name}"`);
  const shownName = isKnown ? name : 'generic-neutral';
  // The store's sections have a file that loads later: see `isSection`.
  const sprite = isSection(shownName) ? sectionSprite : symbolSprite;
  // An id has no blanks, but one name has: "white label-neutral".
  const id = shownName.replace(/ /g, '-');
  return (
    <svg
      {...rootProps(rest, styles.root)}
      style={{ color: getColor(color), ...rest.style }}
      width={SIZES[size]}
      height={SIZES[size]}
      data-symbol={name}
      aria-hidden="true"
    >
      <use href={`${sprite}#${id}`} />
    </svg>
  );
}
