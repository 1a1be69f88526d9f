import { expect, test } from 'vitest';
import { applyButton } from './apply-button';

const answered = { hasFilter: true, isComing: false, hasFailed: false };

test.each([
  [{ ...answered, shown: [1, 2] }, 'Aplicar filtro (2) resultados', false],
  [{ ...answered, shown: [1] }, 'Aplicar filtro (1) resultado', false],
  [{ ...answered, shown: [] }, 'Aplicar filtro (0) resultado', true],
  [{ ...answered, shown: [1, 2], hasFilter: false }, 'Aplicar filtro', false],
  [{ ...answered, shown: [], isComing: true }, 'Aplicar filtro', false],
  [{ ...answered, shown: [], hasFailed: true }, 'Aplicar filtro', false],
])('%j reads %s', (outcome, text, disabled) => {
  expect(applyButton(outcome)).toEqual({ text, disabled });
});
