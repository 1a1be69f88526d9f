/**
 * When Safari could not fetch a file ahead, it fails for that file again without asking, until the tab is closed:
 * https://bugs.webkit.org/show_bug.cgi?id=270357 A request of another kind for the same file ends that, so this sends
 * one before it loads the page.
 */
export function reloadApp(): void {
  // The calls end after a second, since hanging calls would keep the browser from asking for the page.
  const calls = new AbortController();
  setTimeout(() => calls.abort(), 1000);
  for (const { href } of document.querySelectorAll<HTMLLinkElement>('link[rel$=preload]')) {
    fetch(href, { method: 'HEAD', signal: calls.signal }).catch(() => undefined);
  }
  location.reload();
}
