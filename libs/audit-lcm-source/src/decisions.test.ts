import { expect, test } from 'vitest';
import {
  type Answers,
  auditWithAnswers,
  confirmationText,
  describeNextSteps,
  toggleAnswer,
} from './decisions';
import type { IPriceAudit } from './price-audit';

const RESTOCK = 'Será criada a tarefa de reabastecimento';
const BY_HAND = 'É necessário trocar a etiqueta de preço';

// In stores of the formats 7 and 11 the user changes a wrong label by hand. All others get a task for a new label.
test.each<[Answers, number | undefined, string]>([
  [{}, 2, ''],
  [{ needsRestocking: true }, 2, RESTOCK],
  [{ needsRestocking: true, isLabelRight: false }, 2, `${RESTOCK} e emissão de etiqueta`],
  [{ needsRestocking: true, isLabelRight: false }, 7, `${RESTOCK}. ${BY_HAND}`],
  [{ needsRestocking: false, isLabelRight: false }, 11, BY_HAND],
  [{ isLabelRight: false }, undefined, 'Será criada a tarefa de emissão de etiqueta'],
  [{ needsRestocking: false, isLabelRight: true }, 2, ''],
])('%j in a store of format %s announces: %s', (answers, format_id, notice) => {
  expect(describeNextSteps(answers, { format_id })).toBe(notice);
});

test.each<[Answers, number, string]>([
  [{ needsRestocking: true, isLabelRight: false }, 2, 'alerta de reabastecimento e emissão'],
  [{ needsRestocking: true, isLabelRight: true }, 2, 'alerta de reabastecimento.'],
  [{ needsRestocking: false, isLabelRight: false }, 2, 'alerta de emissão de etiqueta.'],
  [{ needsRestocking: false, isLabelRight: false }, 7, `o alerta será finalizado. ${BY_HAND}.`],
  [{ needsRestocking: false, isLabelRight: true }, 2, 'o alerta será finalizado.'],
])('%j in a store of format %s leads to: %s', (answers, format_id, words) => {
  expect(confirmationText(answers, { format_id })).toContain(words);
});

test('an audit is closed with both answers, and a second tap takes one back', () => {
  const task = { hash: '1' } as IPriceAudit;
  const both = toggleAnswer({ needsRestocking: false }, 'isLabelRight', false);
  expect(auditWithAnswers(task, both)).toEqual({
    hash: '1',
    create_new_rg_task: false,
    create_new_ee_task: true,
    is_label_wright: false,
  });
  expect(auditWithAnswers(task, toggleAnswer(both, 'isLabelRight', false))).toBeUndefined();
});
