/** What the filters leave (`visibleRows`), and the load status of the figures. */
interface Outcome {
  hasFilter: boolean;
  visibleRows: unknown[];
  isLoading: boolean;
  hasFailed: boolean;
}

/** A filter page's button. Once the figures are there, it says how many rows the filters leave. */
export function createApplyButton({
  hasFilter,
  visibleRows: { length },
  isLoading,
  hasFailed,
}: Outcome) {
  const outcome = ` (${length}) resultado${length > 1 ? 's' : ''}`;
  return {
    text: `Aplicar filtro${hasFilter && !isLoading && !hasFailed ? outcome : ''}`,
    disabled: length === 0,
  };
}
