// For its types alone: `LowOverheadPage` and `createPhoneContext` put the functions into their pages.
import './visibility-helpers';

/**
 * Runs in the page. `window.shown` becomes the time in milliseconds until the first frame that shows the text. It
 * counts from now, or from the next `event`.
 */
function watchForText(text: string, event?: string) {
  const shown = new Promise<number>((resolve, reject) => {
    setTimeout(() => reject(new Error(`"${text}" never came`)), 20_000);
    const start = (from: number) => {
      // Asked after the frame, not before: a page becomes visible within the frame that draws it.
      const check = () =>
        window.waitForPaint().then(() => {
          if (window.isTextVisible(text)) resolve(performance.now() - from);
          else requestAnimationFrame(check);
        });
      requestAnimationFrame(check);
    };
    if (!event) start(performance.now());
    else addEventListener(event, (it) => start(it.timeStamp), { capture: true, once: true });
  });
  Object.assign(window, { shown });
}

/** A page of the test runner, or a `LowOverheadPage`. */
interface Page {
  evaluate(expression: string): Promise<unknown>;
}

/** Milliseconds from the action, or from the next `event`, to the first frame that shows the text. */
export async function measureUntilShown(
  page: Page,
  text: string,
  action: () => Promise<unknown>,
  event?: string,
): Promise<number> {
  await page.evaluate(`(${watchForText})(...${JSON.stringify([text, event])})`);
  await action();
  return (await page.evaluate('window.shown')) as number;
}

/** Taps a button. Gives the milliseconds from the moment in which the finger leaves until a frame shows the text. */
export const measureTap = (
  page: Page & { tap(name: string): Promise<void> },
  button: string,
  text: string,
) => measureUntilShown(page, text, () => page.tap(button), 'click');
