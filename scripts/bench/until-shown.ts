import './in-page';

/**
 * Runs in the page. `window.shown` becomes the time in milliseconds until the first frame that shows the text. It
 * counts from now, or from the next `event`.
 */
function watch(text: string, event?: string) {
  const shown = new Promise<number>((resolve, reject) => {
    setTimeout(() => reject(new Error(`"${text}" never came`)), 20_000);
    const start = (from: number) => {
      // Asked after the frame, not before: a page becomes visible within the frame that draws it.
      const look = () =>
        window.drawn().then(() => {
          if (window.shows(text)) resolve(performance.now() - from);
          else requestAnimationFrame(look);
        });
      requestAnimationFrame(look);
    };
    if (!event) start(performance.now());
    else addEventListener(event, (it) => start(it.timeStamp), { capture: true, once: true });
  });
  Object.assign(window, { shown });
}

/** A page of the test runner, or an `UnwatchedPage`. */
interface Page {
  evaluate(expression: string): Promise<unknown>;
}

/** Milliseconds from the act to the first frame that shows the text. */
export async function untilShown(
  page: Page,
  text: string,
  act: () => Promise<unknown>,
  event?: string,
): Promise<number> {
  await page.evaluate(`(${watch})(${JSON.stringify([text, event]).slice(1, -1)})`);
  await act();
  return (await page.evaluate('window.shown')) as number;
}

/** Taps a button. Gives the milliseconds from the moment in which the finger leaves until a frame shows the text. */
export const tapUntilShown = (
  page: Page & { tap(name: string): Promise<void> },
  button: string,
  text: string,
) => untilShown(page, text, () => page.tap(button), 'click');
