import { visibleEntries } from '@mobile/feature-kit';
import type { PermissionName } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { taskUser } from '../../testing/task-user';
import { AUDIT_CARDS, TASK_CARDS } from './task-cards';

const titles = (cards: typeof TASK_CARDS, rights: PermissionName[], isServed = () => true) =>
  visibleEntries(cards, { ...taskUser({ rights }), taskCenter: {} }, isServed).map(
    ({ title }) => title,
  );

const FOR_ALL = [
  'Alerta de Validade',
  'Alerta de Mercadoria Vencida',
  'Reabastecimento',
  'Alerta de Mercadoria sem Venda',
  'Alerta Perda de Venda',
  'Alerta de Ruptura de E-commerce',
  'Emissão de Etiqueta',
  'Ajuste de Estoque',
];

// Wholesale adjustments (`TASK_AEA_…`) are switched off, so no right adds their card.
test.each<[PermissionName[], string[]]>([
  [[], []],
  [['TASK_AEA_GENERAL', 'TASK_AEA_STOCK_MANAGER'], []],
  [
    ['CLEARANCE_PRODUCT_APP', 'TASK_MUH'],
    ['Medição de Uso Hídrico', 'Liquidação de Produtos'],
  ],
])('%j adds %j to what everybody sees', (rights, more) => {
  expect(titles(TASK_CARDS, rights)).toEqual([...FOR_ALL, ...more]);
});

test('audits are for those who may do them', () => {
  expect(titles(AUDIT_CARDS, [])).toEqual([]);
  expect(titles(AUDIT_CARDS, ['AUDIT_LCM'])).toEqual(['Auditoria de LCM']);
});

test('a kind that is not part of the build has no card', () => {
  expect(titles(TASK_CARDS, [], () => false)).toEqual([]);
});
