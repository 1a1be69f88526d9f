import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { moveNoticesWith } from '../feedback/snackbar';
import { cx, rootProps } from '../root-props';
import type { RootProps } from '../types';
import { keepFieldAboveKeyboard } from './keyboard';
import frame from './PageFrame.module.css';
import { createObservableElement, type PageParts, PagePartsContext } from './page-parts';
import { XBody } from './XBody';
import { XHeader } from './XHeader';
import styles from './XPage.module.css';

export interface PageProps extends RootProps {
  /** The address of a picture, or "transparent" to show what lies behind the app. */
  background?: string;
  skeleton?: boolean;
  children?: ReactNode;
}

function createParts(): Required<PageParts> {
  // Made before the page is drawn, so that floating buttons are there in its first frame.
  const floatingButtons = document.createElement('div');
  floatingButtons.className = cx(frame.floats);
  return {
    scroller: createObservableElement(),
    footers: createObservableElement(),
    floatingButtons,
  };
}

/** A whole screen: its content scrolls, its footers stay. */
export function XPage(props: PageProps) {
  const { background, skeleton, children } = props;
  const [parts] = useState(createParts);
  const bottom = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => bottom.current?.prepend(parts.floatingButtons), [parts]);
  useEffect(keepFieldAboveKeyboard, []);
  // The height of these two changes while the page is open.
  useEffect(() => moveNoticesWith(parts.footers.element), [parts]);
  useEffect(() => moveNoticesWith(parts.floatingButtons), [parts]);
  const isTransparent = background === 'transparent';
  const backgroundImage = background && !isTransparent ? `url("${background}")` : undefined;
  return (
    <PagePartsContext value={parts}>
      <div
        {...rootProps(props, frame.frame, isTransparent && frame.seeThrough)}
        style={{ backgroundImage, ...props.style }}
      >
        <div ref={parts.scroller.ref} className={cx(frame.scroller, styles.root)}>
          {skeleton ? (
            <>
              <XHeader skeleton />
              <XBody skeleton />
            </>
          ) : (
            children
          )}
        </div>
        {/* `XFooter` and `XTabBar` draw themselves into the `footers`. Notices stay above them. */}
        <div ref={bottom} className={frame.bottom} data-notices-above="">
          <div ref={parts.footers.ref} className={frame.footers} />
        </div>
      </div>
    </PagePartsContext>
  );
}
