/**
 * Loads the page anew. When Safari could not fetch a file ahead, it fails for that file again without asking, until the
 * tab is closed: https://bugs.webkit.org/show_bug.cgi?id=270357 Asking for the file in another way ends that, so this
 * does it first.
 */
export function startAnew(): void {
  // Nobody reads the answers. The calls end after a second: some that hang would keep the browser from asking for the
  // page.
  const signal = AbortSignal.timeout(1000);
  for (const { href } of document.querySelectorAll<HTMLLinkElement>('link[rel$=preload]')) {
    fetch(href, { method: 'HEAD', signal }).catch(() => undefined);
  }
  location.reload();
}
