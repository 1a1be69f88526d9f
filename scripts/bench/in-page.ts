declare global {
  interface Window {
    /** Whether a page that can be seen shows the text. */
    shows(text: string): boolean;
  }
}

function shows(text: string): boolean {
  const pages = document.querySelectorAll('ion-router-outlet > .ion-page:not(.ion-page-hidden)');
  // A page that fades in can be read half-way.
  const seen = [...pages].filter((it) => Number(getComputedStyle(it).opacity) >= 0.5);
  // While a font is on its way its text is there, but not to be seen.
  return seen.some((it) => it.textContent?.includes(text)) && document.fonts.status === 'loaded';
}

/**
 * Runs in every page before all else. The compiler of these sources names functions through `__name`, also those that
 * run in the page.
 */
export const IN_PAGE = `window.__name = (it) => it; window.shows = ${shows};`;
