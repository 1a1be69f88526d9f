/** The longest that a double tap takes, in ms. */
export const DOUBLE_TAP_MS = 300;

/**
 * For what goes away when it is tapped, such as a dialog. The second half of a double tap would land on what lay below,
 * so an invisible shield catches it. `firstTap` is the time of the first half, by `performance.now()`.
 */
export function blockSecondTap(firstTap: number): void {
  const timeLeft = firstTap + DOUBLE_TAP_MS - performance.now();
  if (timeLeft <= 0) return;
  const shield = document.createElement('div');
  // Browser tests lift the shield by this name.
  shield.dataset.shield = '';
  shield.style.cssText = 'position: fixed; inset: 0; z-index: var(--layer-modal)';
  document.body.append(shield);
  setTimeout(() => shield.remove(), timeLeft);
}
