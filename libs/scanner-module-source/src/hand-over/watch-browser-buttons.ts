/** The overlay keeps every tap away, but not the browser's own buttons, which may have closed the page meanwhile. */
export function watchBrowserButtons() {
  let isUsed = false;
  const use = () => {
    isUsed = true;
  };
  window.addEventListener('popstate', use);
  return {
    wasUsed: () => isUsed,
    forget: () => window.removeEventListener('popstate', use),
  };
}
