/** One entry back. The browser takes the step later: what is to happen to the entry below must wait for it. */
export function stepBack(back: () => void): Promise<void> {
  return new Promise((resolve) => {
    window.addEventListener('popstate', () => resolve(), { once: true });
    back();
  });
}
