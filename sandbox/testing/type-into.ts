import type { Locator } from '@playwright/test';

/** The ways in which a text gets into a field. */
export const INPUT_METHODS = ['key by key', 'pasted', 'composed'] as const;

/**
 * Adds a text to a field as people and phones do. A keyboard that composes keeps the whole word in hand until it is
 * done.
 */
export async function typeInto(
  field: Locator,
  text: string,
  way: (typeof INPUT_METHODS)[number],
): Promise<void> {
  // `press` doesn't wait until the field is in sight, and the page may still lie under the scanner.
  await field.waitFor();
  await field.press('End');
  if (way === 'key by key') return field.pressSequentially(text);
  const page = field.page();
  if (way === 'pasted') return page.keyboard.insertText(text);
  const keyboard = await page.context().newCDPSession(page);
  for (const word of text.split(/(?<= )/)) {
    for (let end = 1; end <= word.length; end++) {
      const composed = { text: word.slice(0, end), selectionStart: end, selectionEnd: end };
      await keyboard.send('Input.imeSetComposition', composed);
    }
    await keyboard.send('Input.insertText', { text: word });
  }
  await keyboard.detach();
}
