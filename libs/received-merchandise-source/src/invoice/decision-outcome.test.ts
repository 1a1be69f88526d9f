import { expect, test } from 'vitest';
import { outcomeOfFinish, outcomeOfRefusal } from './decision-outcome';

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
])(
  'after the count is answered with "$message" and status $status, the user reads "$text"',
  (row) => {
    const { message, status, isDone, text } = row;
    const outcome = { isDone, text: expect.stringContaining(text) };
    expect(outcomeOfFinish({ message, status })).toMatchObject(outcome);
  },
);

const DONE = 'Nota fiscal rejeitada com sucesso!';

test.each<{ answer: unknown; hasNoAnswer?: boolean; text: string }>([
  { answer: [{ message: { text: 'Dados salvos.' } }], text: DONE },
  { answer: [{ message: { text: 'Material lido. ZVNFPI' } }], text: DONE },
  { answer: { message: { text: 'Dados salvos.' } }, text: DONE },
  { answer: ['Dados salvos.', 'Material lido.'], text: DONE },
  { answer: 'Dados salvos.', text: DONE },
  {
    answer: [{ message: { text: 'Situação da nota fiscal: Recusada' } }],
    text: 'Não foi possível',
  },
  { answer: ['Nota fiscal não encontrada'], text: 'Não foi possível' },
  { answer: [], text: 'Não foi possível' },
  { answer: { saved: true }, text: 'Não houve confirmação' },
  { answer: [], hasNoAnswer: true, text: 'Não houve confirmação' },
])('after the refusal is answered with $answer, the user reads "$text"', (row) => {
  const { answer, hasNoAnswer = false, text } = row;
  const outcome = { isDone: text === DONE, text: expect.stringContaining(text) };
  expect(outcomeOfRefusal(answer, hasNoAnswer)).toMatchObject(outcome);
});
