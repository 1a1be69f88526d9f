import type { Page } from '@playwright/test';

const FIELDS = 'input:not([type=checkbox], [type=radio]), textarea, select';

/** How large the smallest letters of the fields in sight are to the eye, in px: what is around them may be shrunk. */
export async function smallestLetters(page: Page): Promise<number> {
  const fields = page.locator(FIELDS).filter({ visible: true });
  await fields.first().waitFor();
  const sizes = await fields.evaluateAll((all: HTMLElement[]) =>
    all.map((it) => {
      const shrunk = it.getBoundingClientRect().width / it.offsetWidth;
      return Number.parseFloat(getComputedStyle(it).fontSize) * shrunk;
    }),
  );
  return Number(Math.min(...sizes).toFixed(1));
}
