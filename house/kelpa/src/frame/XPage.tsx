import { type ReactNode, useMemo, useState } from 'react';
import { cx, rootProps } from '../root';
import type { RootProps } from '../types';
import frame from './PageFrame.module.css';
import { PagePartsContext } from './page-parts';
import styles from './XPage.module.css';

export interface PageProps extends RootProps {
  /** The address of a picture, or nothing at all behind the page. */
  background?: string;
  skeleton?: boolean;
  children?: ReactNode;
}

/** A whole screen: its content scrolls, its footers stay. */
export function XPage(props: PageProps) {
  const { background, children } = props;
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  const [dock, setDock] = useState<HTMLElement | null>(null);
  const [floats, setFloats] = useState<HTMLElement | null>(null);
  const parts = useMemo(() => ({ scroller, dock, floats }), [scroller, dock, floats]);
  const isSeeThrough = background === 'transparent';
  const picture = background && !isSeeThrough ? `url("${background}")` : undefined;
  return (
    <PagePartsContext value={parts}>
      <div
        {...rootProps(props, frame.frame, isSeeThrough && frame.seeThrough)}
        style={{ backgroundImage: picture, ...props.style }}
      >
        <div ref={setScroller} className={styles.root}>
          {children}
        </div>
        <div className={frame.bottom}>
          <div ref={setFloats} className={frame.floats} />
          <div ref={setDock} className={cx(frame.dock)} />
        </div>
      </div>
    </PagePartsContext>
  );
}
