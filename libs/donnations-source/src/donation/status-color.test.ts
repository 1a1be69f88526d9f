import { expect, test } from 'vitest';
import { sentText } from './send-donation';
import { getStatusColor } from './status-color';

test.each([
  ['Não processado', 'red'],
  ['Processado com erro', 'red'],
  ['Processado parcialmente', 'orange'],
  ['Aguardando faturamento', 'yellow'],
  ['Processado', 'green'],
])('"%s" is %s', (status, color) => expect(getStatusColor(status)).toBe(color));

test('a sale is told by its number, if it has one', () => {
  expect(sentText('0000080131')).toBe('Doação enviada com sucesso. Número da Venda 80131.');
  expect(sentText('OK')).toBe('Doação enviada com sucesso.');
});
