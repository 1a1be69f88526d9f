import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { watchDock } from '../feedback/snackbar';
import { cx, rootProps } from '../root';
import type { RootProps } from '../types';
import { watchKeyboard } from './keyboard';
import frame from './PageFrame.module.css';
import { PagePartsContext } from './page-parts';
import { XBody } from './XBody';
import { XHeader } from './XHeader';
import styles from './XPage.module.css';

export interface PageProps extends RootProps {
  /** The address of a picture, or "transparent" to show what lies behind the app. */
  background?: string;
  skeleton?: boolean;
  children?: ReactNode;
}

/** A whole screen: its content scrolls, its footers stay. */
export function XPage(props: PageProps) {
  const { background, skeleton, children } = props;
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  const [dock, setDock] = useState<HTMLElement | null>(null);
  const [floats, setFloats] = useState<HTMLElement | null>(null);
  const parts = useMemo(() => ({ scroller, dock, floats }), [scroller, dock, floats]);
  useEffect(watchKeyboard, []);
  useEffect(() => watchDock(dock), [dock]);
  useEffect(() => watchDock(floats), [floats]);
  const isSeeThrough = background === 'transparent';
  const picture = background && !isSeeThrough ? `url("${background}")` : undefined;
  return (
    <PagePartsContext value={parts}>
      <div
        {...rootProps(props, frame.frame, isSeeThrough && frame.seeThrough)}
        style={{ backgroundImage: picture, ...props.style }}
      >
        <div ref={setScroller} className={cx(frame.scroller, styles.root)}>
          {skeleton ? (
            <>
              <XHeader skeleton />
              <XBody skeleton />
            </>
          ) : (
            children
          )}
        </div>
        <div className={frame.bottom} data-dock="">
          <div ref={setFloats} className={frame.floats} />
          <div ref={setDock} className={frame.dock} />
        </div>
      </div>
    </PagePartsContext>
  );
}
