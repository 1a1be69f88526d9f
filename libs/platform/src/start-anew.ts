/**
 * Loads the page anew. Safari remembers that a file could not be fetched ahead, and fails again without asking until the
 * tab is closed (WebKit's bug 270357), unless something other than the page's own links and scripts asks for the file.
 */
export function startAnew(): void {
  // No answer is needed: a few that never come would keep the browser from asking for the page itself.
  const signal = AbortSignal.timeout(1000);
  for (const { href } of document.querySelectorAll<HTMLLinkElement>('link[rel$=preload]')) {
    fetch(href, { method: 'HEAD', signal }).catch(() => undefined);
  }
  location.reload();
}
