import type { Locator } from '@playwright/test';

export const INPUT_METHODS = ['key by key', 'pasted', 'composed'] as const;

/**
 * Adds a text to a field as people and phones do. A keyboard that composes keeps the whole word in hand until it is
 * done.
 */
export async function typeInto(
  field: Locator,
  text: string,
  method: (typeof INPUT_METHODS)[number],
): Promise<void> {
  // `press` doesn't wait until the field is in sight, and the page may still lie under the scanner.
  await field.waitFor();
  await field.press('End');
  if (method === 'key by key') return field.pressSequentially(text);
  const page = field.page();
  if (method === 'pasted') return page.keyboard.insertText(text);
  const session = await page.context().newCDPSession(page);
  for (const word of text.split(/(?<= )/)) {
    for (let end = 1; end <= word.length; end++) {
      const composed = { text: word.slice(0, end), selectionStart: end, selectionEnd: end };
      await session.send('Input.imeSetComposition', composed);
    }
    await session.send('Input.insertText', { text: word });
  }
  await session.detach();
}
