/** What the chosen filters leave (`shown`), and how the loading of the figures stands. */
interface Outcome {
  hasFilter: boolean;
  shown: unknown[];
  isComing: boolean;
  hasFailed: boolean;
}

/**
 * The button of a filter page: it says how many rows the filters leave. Before the figures are there it can't, but it
 * still works: the page behind it shows how the loading stands.
 */
export function applyButton({ hasFilter, shown: { length }, isComing, hasFailed }: Outcome) {
  const isKnown = !isComing && !hasFailed;
  const outcome = ` (${length}) resultado${length > 1 ? 's' : ''}`;
  return {
    text: `Aplicar filtro${hasFilter && isKnown ? outcome : ''}`,
    disabled: isKnown && length === 0,
  };
}
