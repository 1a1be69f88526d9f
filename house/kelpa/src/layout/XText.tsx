import type { CSSProperties, ReactNode } from 'react';
import { getColor } from '../colors';
import { rootProps } from '../root-props';
import type { Color, RootProps, Tone } from '../types';
import { hasLongWord } from './has-long-word';
import styles from './XText.module.css';

/** The size in px for each `fontSize`. */
const PIXELS = { 4: 32, 5: 28, 6: 24, 7: 22, 8: 20, 9: 18, 10: 16, 11: 14, 12: 12 };

export interface TextProps extends RootProps {
  /** From 4, the largest, to 12. */
  fontSize?: keyof typeof PIXELS;
  weight?: 'bold' | 'lighter';
  /** A name of the kit, or any colour. */
  color?: Tone | Color | (string & {});
  lineHeight?: 'title';
  textAlign?: 'center' | 'right' | 'justify';
  lineClamp?: number;
  skeleton?: boolean;
  children?: ReactNode;
}

export function XText(props: TextProps) {
  const { fontSize, weight, color, lineHeight, textAlign, lineClamp, skeleton, children } = props;
  const look: CSSProperties = {
    fontSize: fontSize && PIXELS[fontSize],
    color: getColor(color),
    textAlign,
    WebkitLineClamp: lineClamp,
    ...props.style,
  };
  return (
    <span
      {...rootProps(props, styles.root)}
      style={look}
      data-weight={weight}
      data-line-height={lineHeight}
      data-clamped={lineClamp ? '' : undefined}
      // In all other texts, words stay whole: a narrow column would break them into single letters.
      data-breaks={hasLongWord(children) || undefined}
    >
      {skeleton ? (
        <span className={styles.bone} aria-hidden="true">
          {children}
        </span>
      ) : (
        children
      )}
    </span>
  );
}
