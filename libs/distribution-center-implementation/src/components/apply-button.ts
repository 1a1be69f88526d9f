/** What the chosen filters leave (`shown`), and how the loading of the figures stands. */
interface Outcome {
  hasFilter: boolean;
  shown: unknown[];
  isComing: boolean;
  hasFailed: boolean;
}

/** The button of a filter page. Once the figures are there, it says how many rows the filters leave. */
export function applyButton({ hasFilter, shown: { length }, isComing, hasFailed }: Outcome) {
  const outcome = ` (${length}) resultado${length > 1 ? 's' : ''}`;
  return {
    text: `Aplicar filtro${hasFilter && !isComing && !hasFailed ? outcome : ''}`,
    disabled: length === 0,
  };
}
