import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { watchDock } from '../feedback/snackbar';
import { cx, rootProps } from '../root';
import type { RootProps } from '../types';
import { watchKeyboard } from './keyboard';
import frame from './PageFrame.module.css';
import { createPart, PagePartsContext } from './page-parts';
import { XBody } from './XBody';
import { XHeader } from './XHeader';
import styles from './XPage.module.css';

export interface PageProps extends RootProps {
  /** The address of a picture, or "transparent" to show what lies behind the app. */
  background?: string;
  skeleton?: boolean;
  children?: ReactNode;
}

/** The place of floating buttons is made before the page is drawn, so that they are there in its first frame. */
function createParts() {
  const floats = document.createElement('div');
  floats.className = cx(frame.floats);
  return { scroller: createPart(), dock: createPart(), floats };
}

/** A whole screen: its content scrolls, its footers stay. */
export function XPage(props: PageProps) {
  const { background, skeleton, children } = props;
  const [parts] = useState(createParts);
  const bottom = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => bottom.current?.prepend(parts.floats), [parts]);
  useEffect(watchKeyboard, []);
  useEffect(() => watchDock(parts.dock.element), [parts]);
  useEffect(() => watchDock(parts.floats), [parts]);
  const isSeeThrough = background === 'transparent';
  const picture = background && !isSeeThrough ? `url("${background}")` : undefined;
  return (
    <PagePartsContext value={parts}>
      <div
        {...rootProps(props, frame.frame, isSeeThrough && frame.seeThrough)}
        style={{ backgroundImage: picture, ...props.style }}
      >
        <div ref={parts.scroller.hold} className={cx(frame.scroller, styles.root)}>
          {skeleton ? (
            <>
              <XHeader skeleton />
              <XBody skeleton />
            </>
          ) : (
            children
          )}
        </div>
        <div ref={bottom} className={frame.bottom} data-dock="">
          <div ref={parts.dock.hold} className={frame.dock} />
        </div>
      </div>
    </PagePartsContext>
  );
}
