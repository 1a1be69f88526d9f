import { visibleEntries } from '@mobile/feature-kit';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { TASK_CARDS, type TaskCardFacts } from './task-cards';

const ALL = { showAE: true, showAPC: true, showTaskSAP: true, showMinimumStock: true };
const SAP = { erp: 'sap', format_id: 1 };
const EVERY_RIGHT = Object.values(PERMISSIONS);

const asked = ['Solicitação de Alteração de Preços', 'Alerta Preço Concorrência'];
const restock = 'Reabastecer';
const label = 'Emissão de Etiqueta';
const validity = 'Alerta de Validade';
const adjust = 'Ajuste de Estoque';
const minimum = 'Ajuste de Estoque Mínimo';

test.each([
  ['all of them', SAP, ALL, EVERY_RIGHT, [...asked, restock, label, validity, adjust, minimum]],
  ['a screen that offers no more', SAP, {}, EVERY_RIGHT, [restock, label, validity]],
  ['nobody with rights', SAP, ALL, [], [restock, label, validity]],
  ['wholesale', { erp: 'consinco' }, ALL, EVERY_RIGHT, asked],
  ['a small store', { erp: 'sap', format_id: 7 }, ALL, [], [restock, validity]],
  ['a pharmacy', { erp: 'sap', format_id: 9 }, ALL, [], [restock, label, validity]],
  ['an express store', { erp: 'sap', format_id: 11 }, ALL, [], [restock, validity]],
  ['no store', undefined, ALL, EVERY_RIGHT, [...asked, restock, label, validity, adjust]],
])('%s', (_, Loja, host, rights, titles) => {
  const facts = {
    store: Loja ? { Loja } : null,
    host,
    hasPermByName: (right: string) => (rights as string[]).includes(right),
    findUserProfile: () => (rights.length > 0 ? { create: 'USER' } : {}),
  } as TaskCardFacts;
  const cards = visibleEntries(TASK_CARDS, facts, () => true);
  expect(cards.map(({ title }) => title)).toEqual(titles);
});
