import { expect, test } from 'vitest';
import { getStatusColor } from './status-color';

test.each([
  ['Não processado', 'red'],
  ['Processado com erro', 'red'],
  ['Processado parcialmente', 'orange'],
  ['Aguardando faturamento', 'yellow'],
  ['Processado', 'green'],
])('the status "%s" is %s', (status, color) => expect(getStatusColor(status)).toBe(color));
