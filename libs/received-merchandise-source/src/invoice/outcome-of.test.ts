import { expect, test } from 'vitest';
import { outcomeOfFinish, outcomeOfRefusal } from './outcome-of';

const ERP =
  'Error when perform RFC ZRFC_ZVNFPORTAL_SAVE: Falta autorização para esta operação com tipo de movimento 101';

test.each<{ message?: string; status: number; isDone: boolean; text: string }>([
  {
    message: 'success',
    status: 200,
    isDone: true,
    text: 'Nota fiscal enviada para processamento!',
  },
  { message: `E: ${ERP}`, status: 400, isDone: true, text: 'Enviado para SAP' },
  { message: 'Pedido bloqueado', status: 400, isDone: false, text: 'Pedido bloqueado' },
  {
    message: 'Request failed with status code 500',
    status: 500,
    isDone: false,
    text: 'Não foi possível processar a nota fiscal!',
  },
  { message: '', status: 400, isDone: false, text: 'Não foi possível processar a nota fiscal!' },
  { message: 'Request timed out', status: 504, isDone: false, text: 'Não houve confirmação' },
  { message: 'Failed to fetch', status: 504, isDone: false, text: 'Não houve confirmação' },
])('a finish that ends with $message and status $status', ({ message, status, isDone, text }) => {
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
