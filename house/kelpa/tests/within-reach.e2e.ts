import { expect, test } from '@sandbox/test';

for (const section of ['actions', 'cards', 'feedback', 'frame', 'inputs', 'layout', 'media']) {
  test(`${section}: every text stands out, every control is as large as a thumb`, async ({
    page,
  }) => {
    await page.goto(`/gallery?so=${section}`);
    await expect(page.getByRole('heading').first()).toBeVisible();
    expect(await page.evaluate(findFaintTexts)).toEqual([]);
    expect(await page.evaluate(findSmallControls)).toEqual([]);
  });
}

/** Texts whose contrast with what lies under them is less than 4.5 to 1. Runs in the page. */
function findFaintTexts(): string[] {
  type Color = [number, number, number, number];
  const read = (color: string) => {
    const [r = 0, g = 0, b = 0, a = 1] = color.match(/[\d.]+/g)?.map(Number) ?? [];
    return [r, g, b, a] as Color;
  };
  const over = ([r, g, b, a]: Color, [r2, g2, b2]: Color): Color => [
    r * a + r2 * (1 - a),
    g * a + g2 * (1 - a),
    b * a + b2 * (1 - a),
    1,
  ];
  /** How bright a colour is, as the formula of the contrast counts it. */
  const light = (color: Color) => {
    const [r = 0, g = 0, b = 0] = color.map((part) => {
      const share = part / 255;
      return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
    });
    return 0.2126 * r + 0.7152 * g + 0.0722 * b + 0.05;
  };
  const ground = (element: Element | null): Color => {
    if (!element) return [255, 255, 255, 1];
    const color = read(getComputedStyle(element).backgroundColor);
    return color[3] === 1 ? color : over(color, ground(element.parentElement));
  };
  const faint: string[] = [];
  for (const element of document.querySelectorAll('#root *')) {
    const isText = [...element.childNodes].some(
      (it) => it.nodeType === 3 && it.textContent?.trim(),
    );
    if (!isText || element.closest(':disabled, [aria-busy="true"]')) continue;
    if (!element.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
    const color = read(getComputedStyle(element).color);
    if (!color[3]) continue;
    const under = ground(element);
    const text = over(color, under);
    const [dark = 0, bright = 0] = [light(text), light(under)].sort((a, b) => a - b);
    if (bright / dark < 4.5) faint.push(`${element.textContent} ${(bright / dark).toFixed(1)}`);
  }
  return faint;
}

/** Controls that take taps on less than 44 by 44 pixels. Runs in the page. */
function findSmallControls(): string[] {
  const controls = document.querySelectorAll('#root :is(button, input, textarea, [role="button"])');
  return [...controls].flatMap((control) => {
    const { width, height } = control.getBoundingClientRect();
    // Some controls take taps outside of what is drawn.
    const reach = getComputedStyle(control, '::after');
    const sides = [
      Math.max(width, Number.parseFloat(reach.width) || 0),
      Math.max(height, Number.parseFloat(reach.height) || 0),
    ];
    if (!control.checkVisibility() || sides.every((side) => side >= 44)) return [];
    return `${control.getAttribute('aria-label') ?? control.textContent} ${sides.join(' x ')}`;
  });
}
