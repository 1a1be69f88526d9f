declare global {
  interface Window {
    isTextVisible(text: string): boolean;
    /** Called in an animation frame, it settles as soon as that frame has been drawn. */
    waitForPaint(): Promise<unknown>;
  }
}

function isTextVisible(text: string): boolean {
  const pages = document.querySelectorAll('ion-router-outlet > .ion-page:not(.ion-page-hidden)');
  // A page that fades in can be read half-way.
  const visiblePages = [...pages].filter((it) => Number(getComputedStyle(it).opacity) >= 0.5);
  // While a font is on its way its text is there, but not to be seen.
  return (
    visiblePages.some((it) => it.textContent?.includes(text)) && document.fonts.status === 'loaded'
  );
}

// Whichever comes first: each may have to wait for pictures and the like, for which the screen doesn't wait.
const waitForPaint = () =>
  Promise.race([
    new Promise(requestAnimationFrame),
    window.scheduler.postTask(() => {}, { priority: 'user-blocking' }),
  ]);

/**
 * The two functions above as a script, which runs in every page before all else. `__name` is there since the compiler
 * of these sources calls it in every function.
 */
export const VISIBILITY_HELPERS = `window.__name = (it) => it; window.isTextVisible = ${isTextVisible}; window.waitForPaint = ${waitForPaint};`;
