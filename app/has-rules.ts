/** In a style sheet: what stands before `:has()`, in it and behind it. */
const HAS_RULE = /([^{}()]+):has\(([^{}]+)\)([^{}()]*)(?=\{)/g;

/** The attributes by which a `:has()` of ours can begin or stop to match. */
const ATTRIBUTES = ['aria-invalid', 'class', 'data-background', 'data-count', 'data-sticky'];

/**
 * Makes style rules with `:has()` work where the browser leaves them out: a copy takes the place of each style sheet,
 * with marks in the place of `:has()`. So every rule keeps its rank among the others. Left out are those with
 * `:not(:has())`, by which a pressed card is darkened.
 */
export async function applyHasRules(): Promise<void> {
  const links = [...document.querySelectorAll<HTMLLinkElement>('link[rel=stylesheet]')];
  const sheets = await Promise.all(links.map(async ({ href }) => (await fetch(href)).text()));
  const rules: { before: string; within: string }[] = [];
  const markOf = (index: number) => `data-has-${index}`;

  for (const [i, link] of links.entries()) {
    const copy = document.createElement('style');
    copy.textContent = (sheets[i] ?? '').replace(HAS_RULE, (_, before, within, behind) => {
      const index = rules.push({ before, within }) - 1;
      return `${before}[${markOf(index)}]${behind}`;
    });
    link.after(copy);
    link.disabled = true;
  }

  function mark() {
    for (const [i, { before, within }] of rules.entries()) {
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
