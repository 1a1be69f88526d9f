interface Outcome {
  hasFilter: boolean;
  shown: unknown[];
  isComing: boolean;
  hasFailed: boolean;
}

/** Tells what the filters leave. Without an answer it can't, and leads to the page that says how that stands. */
export function applyButton({ hasFilter, shown: { length }, isComing, hasFailed }: Outcome) {
  const isKnown = !isComing && !hasFailed;
  const outcome = ` (${length}) resultado${length > 1 ? 's' : ''}`;
  return {
    text: `Aplicar filtro${hasFilter && isKnown ? outcome : ''}`,
    disabled: isKnown && length === 0,
  };
}
