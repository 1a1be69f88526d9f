import { expect, test } from 'vitest';
import { outcomeOfFinish, outcomeOfRefusal } from './outcome-of';

const ERP =
  'Error when perform RFC ZRFC_ZVNFPORTAL_SAVE: Falta autorização para esta operação com tipo de movimento 101';

test.each<[string | undefined, number, boolean, string]>([
  ['success', 200, true, 'Nota fiscal enviada para processamento!'],
  [`E: ${ERP}`, 400, true, 'Enviado para SAP'],
  ['Pedido bloqueado', 400, false, 'Pedido bloqueado'],
  ['Request failed with status code 500', 500, false, 'Não foi possível processar a nota fiscal!'],
  ['', 400, false, 'Não foi possível processar a nota fiscal!'],
  ['Request timed out', 504, false, 'O serviço não respondeu'],
  ['Failed to fetch', 504, false, 'O serviço não respondeu'],
])('a finish that ends with %j and status %d', (message, status, isDone, text) => {
  const outcome = { isDone, text: expect.stringContaining(text) };
  expect(outcomeOfFinish({ message, status })).toEqual(outcome);
});

test.each<[string | undefined, boolean, boolean, string]>([
  ['Dados salvos.', false, true, 'Nota fiscal rejeitada com sucesso!'],
  ['Material lido. ZVNFPI', false, true, 'Nota fiscal rejeitada com sucesso!'],
  ['Situação da nota fiscal: Recusada', false, false, 'Não foi possível processar'],
  [undefined, false, false, 'Não foi possível processar'],
  [undefined, true, false, 'O serviço não respondeu'],
])('a refusal that ends with %j, silent: %s', (message, isSilent, isDone, text) => {
  const outcome = { isDone, text: expect.stringContaining(text) };
  expect(outcomeOfRefusal(message, isSilent)).toEqual(outcome);
});
