/**
 * Loads the page anew. Safari remembers that a file could not be fetched ahead, and fails again without asking until the
 * tab is closed, unless something other than the page's own links and scripts asks for the file:
 * https://bugs.webkit.org/show_bug.cgi?id=270357
 */
export function startAnew(): void {
  // No answer is needed: a few that never come would keep the browser from asking for the page itself.
  const signal = AbortSignal.timeout(1000);
  for (const { href } of document.querySelectorAll<HTMLLinkElement>('link[rel$=preload]')) {
    fetch(href, { method: 'HEAD', signal }).catch(() => undefined);
  }
  location.reload();
}
