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
  ['Request timed out', 504, false, 'Não houve confirmação'],
  ['Failed to fetch', 504, false, 'Não houve confirmação'],
])('a finish that ends with %j and status %d', (message, status, isDone, text) => {
  const outcome = { isDone, text: expect.stringContaining(text) };
  expect(outcomeOfFinish({ message, status })).toEqual(outcome);
});

const DONE = 'Nota fiscal rejeitada com sucesso!';

test.each<[unknown, boolean, string]>([
  [[{ message: { text: 'Dados salvos.' } }], false, DONE],
  [[{ message: { text: 'Material lido. ZVNFPI' } }], false, DONE],
  [{ message: { text: 'Dados salvos.' } }, false, DONE],
  [['Dados salvos.', 'Material lido.'], false, DONE],
  ['Dados salvos.', false, DONE],
  [[{ message: { text: 'Situação da nota fiscal: Recusada' } }], false, 'Não foi possível'],
  [['Nota fiscal não encontrada'], false, 'Não foi possível'],
  [[], false, 'Não foi possível'],
  [{ saved: true }, false, 'Não houve confirmação'],
  [[], true, 'Não houve confirmação'],
])('a refusal that is answered with %j, in silence: %s', (answer, isSilent, text) => {
  const outcome = { isDone: text === DONE, text: expect.stringContaining(text) };
  expect(outcomeOfRefusal(answer, isSilent)).toEqual(outcome);
});
