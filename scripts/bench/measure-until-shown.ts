// For its types alone: `LowOverheadPage` and `createPhoneContext` put the functions into their pages.
import './visibility-helpers';

/** Runs in the page: `window.shown` becomes the time that `measureUntilShown` gives. */
function watchForText(text: string, event?: string) {
  const shown = new Promise<number>((resolve, reject) => {
    setTimeout(() => reject(new Error(`"${text}" never came`)), 20_000);
    const start = (from: number) => {
      // Asked after the paint: until then, the page that this frame shows counts as hidden.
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

/** The same from the moment in which the finger leaves the button. */
export const measureTap = (
  page: Page & { tap(name: string): Promise<void> },
  button: string,
  text: string,
) => measureUntilShown(page, text, () => page.tap(button), 'click');
