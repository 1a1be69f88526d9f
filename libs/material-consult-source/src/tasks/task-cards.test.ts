import { visibleEntries } from '@mobile/feature-kit';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { TASK_CARDS, type TaskCardFacts } from './task-cards';

const ALL = { showAE: true, showAPC: true, showTaskSAP: true, showMinimumStock: true };
const SAP = { erp: 'sap', format_id: 1 };
const EVERY_RIGHT = Object.values(PERMISSIONS);

const requestCards = ['Solicitação de Alteração de Preços', 'Alerta Preço Concorrência'];
const restock = 'Reabastecer';
const label = 'Emissão de Etiqueta';
const validity = 'Alerta de Validade';
const adjust = 'Ajuste de Estoque';
const minimum = 'Ajuste de Estoque Mínimo';

test.each<[string, { Loja?: object; host: object; rights: string[]; titles: string[] }]>([
  [
    'a user with all rights, on a screen that offers all cards',
    {
      Loja: SAP,
      host: ALL,
      rights: EVERY_RIGHT,
      titles: [...requestCards, restock, label, validity, adjust, minimum],
    },
  ],
  [
    'a screen that wants no further cards',
    { Loja: SAP, host: {}, rights: EVERY_RIGHT, titles: [restock, label, validity] },
  ],
  [
    'a user without rights',
    { Loja: SAP, host: ALL, rights: [], titles: [restock, label, validity] },
  ],
  [
    'a wholesale store',
    { Loja: { erp: 'consinco' }, host: ALL, rights: EVERY_RIGHT, titles: requestCards },
  ],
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
    'a user without a store',
    { host: ALL, rights: EVERY_RIGHT, titles: [...requestCards, restock, label, validity, adjust] },
  ],
])('the cards for %s', (_, { Loja, host, rights, titles }) => {
  const facts = {
    store: Loja ? { Loja } : null,
    host,
    hasPermByName: (right: string) => (rights as string[]).includes(right),
    findUserProfile: () => (rights.length > 0 ? { create: 'USER' } : {}),
  } as TaskCardFacts;
  const cards = visibleEntries(TASK_CARDS, facts, () => true);
  expect(cards.map(({ title }) => title)).toEqual(titles);
});
