import type { TapHandler } from '../button-props';
import { BANNER_NAMES, Logo } from '../media/Logo';
import { cx, rootProps } from '../root-props';
import type { RootProps } from '../types';
import frame from './card.module.css';
import styles from './XCardBusiness.module.css';

interface CardBusinessProps extends RootProps {
  /** The banner's key in `BANNER_NAMES`. */
  logo: string;
  /** The banner of the store that is chosen now. */
  activated?: boolean;
  onClick: TapHandler;
}

/** One banner of the group, in a grid of them. */
export function XCardBusiness(props: CardBusinessProps) {
  const { logo, activated = false, onClick } = props;
  return (
    <button
      {...rootProps(props, cx(frame.card, styles.root))}
      type="button"
      aria-pressed={activated}
      onClick={onClick}
    >
      <Logo name={logo} />
      {BANNER_NAMES[logo] ?? 'Outra'}
    </button>
  );
}
