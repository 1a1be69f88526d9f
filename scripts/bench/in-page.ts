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

// Whichever comes first: each may have to wait for pictures and the like, for which the screen doesn't wait.
const drawn = () =>
  Promise.race([
    new Promise(requestAnimationFrame),
    window.scheduler.postTask(() => {}, { priority: 'user-blocking' }),
  ]);

/**
 * The two functions above as a script, which runs in every page before all else. `__name` is there since the compiler
 * of these sources calls it in every function.
 */
export const IN_PAGE = `window.__name = (it) => it; window.shows = ${shows}; window.drawn = ${drawn};`;
