/** In a style sheet: what stands before `:has()`, in it and behind it, and the declarations. */
const HAS_RULE = /([^{}()]+):has\(([^{}]+)\)([^{}()]*)\{([^{}]+)\}/g;

/** The attributes by which a `:has()` of ours can begin or stop to match. */
const ATTRIBUTES = ['aria-invalid', 'class', 'data-background', 'data-count', 'data-sticky'];

/**
 * Makes style rules with `:has()` work where the browser leaves them out: their text is read once more, and marks take
 * the place of `:has()`. Left out are those with `:not(:has())`, by which a pressed card is darkened.
 */
export async function applyHasRules(): Promise<void> {
  const links = [...document.querySelectorAll<HTMLLinkElement>('link[rel=stylesheet]')];
  const sheets = await Promise.all(links.map(async ({ href }) => (await fetch(href)).text()));
  const rules = [...sheets.join('').matchAll(HAS_RULE)];
  const markOf = (index: number) => `data-has-${index}`;

  const style = document.createElement('style');
  style.textContent = rules
    .map(([, before, , behind, text], i) => `${before}[${markOf(i)}]${behind}{${text}}`)
    .join('');
  document.head.append(style);

  function mark() {
    for (const [i, [, before = '', within]] of rules.entries()) {
      for (const element of document.querySelectorAll(before)) {
        element.toggleAttribute(markOf(i), element.querySelector(`:scope ${within}`) !== null);
      }
    }
  }
  mark();
  const changes = { subtree: true, childList: true, attributeFilter: ATTRIBUTES };
  new MutationObserver(mark).observe(document, changes);
  document.addEventListener('focusin', mark);
  document.addEventListener('focusout', mark);
}
