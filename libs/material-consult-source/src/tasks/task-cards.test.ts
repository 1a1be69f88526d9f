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

test.each<[string, { Loja?: object; host: object; rights: string[]; titles: string[] }]>([
  [
    'all of them',
    {
      Loja: SAP,
      host: ALL,
      rights: EVERY_RIGHT,
      titles: [...asked, restock, label, validity, adjust, minimum],
    },
  ],
  [
    'a screen that offers no more',
    { Loja: SAP, host: {}, rights: EVERY_RIGHT, titles: [restock, label, validity] },
  ],
  ['nobody with rights', { Loja: SAP, host: ALL, rights: [], titles: [restock, label, validity] }],
  ['wholesale', { Loja: { erp: 'consinco' }, host: ALL, rights: EVERY_RIGHT, titles: asked }],
  [
    'a small store',
    { Loja: { erp: 'sap', format_id: 7 }, host: ALL, rights: [], titles: [restock, validity] },
  ],
  [
    'a pharmacy',
    {
      Loja: { erp: 'sap', format_id: 9 },
      host: ALL,
      rights: [],
      titles: [restock, label, validity],
    },
  ],
  [
    'an express store',
    { Loja: { erp: 'sap', format_id: 11 }, host: ALL, rights: [], titles: [restock, validity] },
  ],
  [
    'no store',
    { host: ALL, rights: EVERY_RIGHT, titles: [...asked, restock, label, validity, adjust] },
  ],
])('%s', (_, { Loja, host, rights, titles }) => {
  const facts = {
    store: Loja ? { Loja } : null,
    host,
    hasPermByName: (right: string) => (rights as string[]).includes(right),
    findUserProfile: () => (rights.length > 0 ? { create: 'USER' } : {}),
  } as TaskCardFacts;
  const cards = visibleEntries(TASK_CARDS, facts, () => true);
  expect(cards.map(({ title }) => title)).toEqual(titles);
});
