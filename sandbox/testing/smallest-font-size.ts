import type { Page } from '@playwright/test';

const FIELDS = 'input:not([type=checkbox], [type=radio]), textarea, select';

/**
 * The size of the smallest letters in the fields in sight, in px, as the eye sees them: a part of the page may be
 * scaled. Below 16, an iPhone enlarges the app.
 */
export async function smallestFontSize(page: Page): Promise<number> {
  const fields = page.locator(FIELDS).filter({ visible: true });
  await fields.first().waitFor();
  const sizes = await fields.evaluateAll((all: HTMLElement[]) =>
    all.map((field) => {
      const scale = field.getBoundingClientRect().width / field.offsetWidth;
      return Number.parseFloat(getComputedStyle(field).fontSize) * scale;
    }),
  );
  return Number(Math.min(...sizes).toFixed(1));
}
