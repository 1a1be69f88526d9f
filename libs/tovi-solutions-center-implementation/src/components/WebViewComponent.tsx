import { openOutside } from '@mobile/platform';
import { type MouseEvent, useLayoutEffect, useRef } from 'react';
import { removeHtmlTags } from '../tickets/markup';
import styles from './WebViewComponent.module.css';

/** A text with the formatting that its writer gave it, and nothing else of what came along. */
export function WebViewComponent({ htmlContent }: { htmlContent?: string }) {
  const content = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    content.current?.replaceChildren(removeHtmlTags(htmlContent));
  }, [htmlContent]);

  // In the app's own window there would be no way back. Phones know by themselves who takes a mail or a call.
  const openLink = (event: MouseEvent) => {
    const link = (event.target as Element).closest('a');
    if (!link || !/^https?:/.test(link.href)) return;
    event.preventDefault();
    openOutside(link.href);
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: the links inside take the keys
    <div ref={content} className={styles.text} onClick={openLink} />
  );
}
