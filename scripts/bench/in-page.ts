declare global {
  interface Window {
    /** Whether a page that can be seen shows the text. */
    shows(text: string): boolean;
    /** Asked in an animation frame: settles as soon as that frame has been drawn. */
    drawn(): Promise<unknown>;
  }
}

function shows(text: string): boolean {
  const pages = document.querySelectorAll('ion-router-outlet > .ion-page:not(.ion-page-hidden)');
  // A page that fades in can be read half-way.
  const seen = [...pages].filter((it) => Number(getComputedStyle(it).opacity) >= 0.5);
  // While a font is on its way its text is there, but not to be seen.
  return seen.some((it) => it.textContent?.includes(text)) && document.fonts.status === 'loaded';
}

// Either may have to wait for pictures and the like, which the screen doesn't wait for.
const drawn = () =>
  Promise.race([
    new Promise(requestAnimationFrame),
    window.scheduler.postTask(() => {}, { priority: 'user-blocking' }),
  ]);

/**
 * Runs in every page before all else. The compiler of these sources names functions through `__name`, also those that
 * run in the page.
 */
export const IN_PAGE = `window.__name = (it) => it; window.shows = ${shows}; window.drawn = ${drawn};`;
