import { openInBrowser } from '@mobile/platform';
import { type MouseEvent, useLayoutEffect, useRef } from 'react';
import { removeHtmlTags as sanitizeHtml } from '../tickets/markup';
import styles from './WebViewComponent.module.css';

/** Shows a ticket's text with its formatting, but without scripts, pictures and forms. */
export function WebViewComponent({ htmlContent }: { htmlContent?: string }) {
  const content = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    content.current?.replaceChildren(sanitizeHtml(htmlContent));
  }, [htmlContent]);

  // A web page in the app's own window would leave the user no way back, so the browser opens it. The phone takes links
  // for a mail or a call.
  const openLink = (event: MouseEvent) => {
    const link = (event.target as Element).closest('a');
    if (!link || !/^https?:/.test(link.href)) return;
    event.preventDefault();
    openInBrowser(link.href);
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: the links inside take the keys
    <div ref={content} className={styles.text} onClick={openLink} />
  );
}
