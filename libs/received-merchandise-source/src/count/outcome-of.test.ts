import { expect, test } from 'vitest';
import { outcomeOf } from './outcome-of';

test.each([
  ['success', 200, 'success'],
  ['Pedido bloqueado', 400, 'Pedido bloqueado'],
  ['Request failed with status code 500', 500, 'Não foi possível processar a nota fiscal!'],
  ['', 400, 'Não foi possível processar a nota fiscal!'],
  ['Request timed out', 504, expect.stringContaining('O serviço não respondeu')],
  ['Failed to fetch', 504, expect.stringContaining('O serviço não respondeu')],
])('%j with status %d reads %s', (message, status, text) => {
  expect(outcomeOf({ message, status })).toEqual(text);
});
