import { expect, test } from 'vitest';
import { createApplyButton } from './apply-button';

const answered = { hasFilter: true, isLoading: false, hasFailed: false };

// `visibleRows` are the rows that the filters leave. The last column says whether the button is disabled.
test.each([
  [{ ...answered, visibleRows: [1, 2] }, 'Aplicar filtro (2) resultados', false],
  [{ ...answered, visibleRows: [1] }, 'Aplicar filtro (1) resultado', false],
  [{ ...answered, visibleRows: [] }, 'Aplicar filtro (0) resultado', true],
  [{ ...answered, visibleRows: [1, 2], hasFilter: false }, 'Aplicar filtro', false],
  [{ ...answered, visibleRows: [], isLoading: true }, 'Aplicar filtro', true],
  [{ ...answered, visibleRows: [], hasFailed: true }, 'Aplicar filtro', true],
])('for %j the button reads "%s"', (outcome, text, disabled) => {
  expect(createApplyButton(outcome)).toEqual({ text, disabled });
});
