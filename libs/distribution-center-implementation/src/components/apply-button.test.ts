import { expect, test } from 'vitest';
import { applyButton } from './apply-button';

const answered = { hasFilter: true, isLoading: false, hasFailed: false };

// `shown` are the rows that the filters leave. The last column says whether the button is disabled.
test.each([
  [{ ...answered, shown: [1, 2] }, 'Aplicar filtro (2) resultados', false],
  [{ ...answered, shown: [1] }, 'Aplicar filtro (1) resultado', false],
  [{ ...answered, shown: [] }, 'Aplicar filtro (0) resultado', true],
  [{ ...answered, shown: [1, 2], hasFilter: false }, 'Aplicar filtro', false],
  [{ ...answered, shown: [], isLoading: true }, 'Aplicar filtro', true],
  [{ ...answered, shown: [], hasFailed: true }, 'Aplicar filtro', true],
])('for %j the button reads "%s"', (outcome, text, disabled) => {
  expect(applyButton(outcome)).toEqual({ text, disabled });
});
