/** The longest that a double tap takes. */
export const DOUBLE_TAP = 300;

/**
 * Catches the second half of a double tap whose first half, at this time, has taken away what was tapped: it must not
 * land on what comes to light below.
 */
export function catchSecondTap(firstTap: number): void {
  const timeLeft = firstTap + DOUBLE_TAP - performance.now();
  if (timeLeft <= 0) return;
  const shield = document.createElement('div');
  shield.style.cssText = 'position: fixed; inset: 0; z-index: var(--layer-modal)';
  document.body.append(shield);
  setTimeout(() => shield.remove(), timeLeft);
}
