import { type ReactNode, useState } from 'react';
import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { Collapsible } from './Collapsible';
import styles from './XAccordion.module.css';

interface AccordionProps extends RootProps {
  /** Without titles a chevron stands alone. */
  closedTitle?: string;
  openedTitle?: string;
  size?: 'xs';
  defaultOpen?: boolean;
  children?: ReactNode;
}

/** Content that stays folded until the user asks for it. */
export function XAccordion(props: AccordionProps) {
  const { closedTitle, openedTitle = closedTitle, size, defaultOpen = false, children } = props;
  const [open, setOpen] = useState(defaultOpen);
  const title = open ? openedTitle : closedTitle;
  return (
    <div {...rootProps(props, styles.root)}>
      <button
        type="button"
        className={styles.toggle}
        data-size={size}
        aria-expanded={open}
        aria-label={title ? undefined : open ? 'Ver menos' : 'Ver mais'}
        onClick={(event) => {
          event.stopPropagation();
          setOpen(!open);
        }}
      >
        {title}
        <XIcon name={open ? 'chevron-up-outline' : 'chevron-down-outline'} size="xs" />
      </button>
      <Collapsible open={open}>{children}</Collapsible>
    </div>
  );
}

/** The kit has the same component under two names. */
export const XExpansionPanel = XAccordion;
