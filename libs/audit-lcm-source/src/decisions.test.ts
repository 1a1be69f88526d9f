import { expect, test } from 'vitest';
import { type Answers, announcement, answer, audited, consequence } from './decisions';
import type { IPriceAudit } from './price-audit';

const RESTOCK = 'Será criada a tarefa de reabastecimento';

test.each<[Answers, number | undefined, string | undefined]>([
  [{}, 2, undefined],
  [{ needsRestocking: true }, 2, RESTOCK],
  [{ needsRestocking: true, isLabelRight: false }, 11, `${RESTOCK} e emissão de etiqueta`],
  [{ needsRestocking: false, isLabelRight: false }, 11, 'É necessário trocar a etiqueta de preço'],
  [{ isLabelRight: false }, undefined, 'Será criada a tarefa de emissão de etiqueta'],
  [{ needsRestocking: false, isLabelRight: true }, 2, undefined],
])('%j in a store of format %s announces: %s', (answers, format, notice) => {
  expect(announcement(answers, format)).toBe(notice);
});

test.each<[Answers, string]>([
  [{ needsRestocking: true, isLabelRight: false }, 'criado um alerta de reabastecimento e emissão'],
  [{ needsRestocking: true, isLabelRight: true }, 'criado um alerta de reabastecimento.'],
  [{ needsRestocking: false, isLabelRight: false }, 'criado um alerta de emissão de etiqueta.'],
  [{ needsRestocking: false, isLabelRight: true }, 'o alerta será finalizado.'],
])('%j leads to: %s', (answers, words) => {
  expect(consequence(answers)).toContain(words);
});

test('an audit is closed with both answers, and a second tap takes one back', () => {
  const task = { hash: '1' } as IPriceAudit;
  const both = answer({ needsRestocking: false }, 'isLabelRight', false);
  expect(audited(task, both)).toEqual({
    hash: '1',
    create_new_rg_task: false,
    create_new_ee_task: true,
    is_label_wright: false,
  });
  expect(audited(task, answer(both, 'isLabelRight', false))).toBeUndefined();
});
