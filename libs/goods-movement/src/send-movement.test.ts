import { QidClient } from '@mobile/ondra-br-common-components';
import { beforeEach, expect, test, vi } from 'vitest';
import { playServices } from '../../common-components/testing/play-services';
import { movementLine } from './movement-line';
import { sendMovement } from './send-movement';

const notices = vi.hoisted(() => [] as string[]);
vi.mock('@team_tovi/kelpa', () => ({
  Api: {
    loading: { show: async () => {}, hide: () => {} },
    snackbar: {
      open: ({ type, text }: Record<string, string>) => notices.push(`${type}: ${text}`),
    },
  },
}));

beforeEach(() => {
  notices.length = 0;
  vi.stubGlobal('document', new EventTarget());
});

const SENT = 'success: Movimentação enviada com sucesso';
const FAILED = 'error: Erro ao enviar a movimentação';
const UNCLEAR = `${FAILED}. O ERP pode ter registrado a movimentação: confira antes de enviar outra vez.`;

test.each([
  // The ERP refuses with the status of a success: only the first word of its message tells. Without a message, and
  // without an answer, nobody knows whether the goods were moved.
  { status: 200, MENSAGEM: 'Movimentação realizada com sucesso', outcome: 'created', told: SENT },
  {
    status: 200,
    MENSAGEM: 'Gravado, apesar de um erro de impressão',
    outcome: 'created',
    told: SENT,
  },
  { status: 200, MENSAGEM: 'erro', outcome: 'refused', told: 'error: erro' },
  {
    status: 200,
    MENSAGEM: ' ERRO: depósito fechado',
    outcome: 'refused',
    told: 'error:  ERRO: depósito fechado',
  },
  {
    status: 200,
    MENSAGEM: 'Inválido para a loja',
    outcome: 'refused',
    told: 'error: Inválido para a loja',
  },
  { status: 200, MENSAGEM: 'INVÁLIDA', outcome: 'refused', told: 'error: INVÁLIDA' },
  { status: 200, MENSAGEM: '', outcome: 'unknown', told: UNCLEAR },
  { status: 500, outcome: 'refused', told: FAILED },
  { status: 504, outcome: 'unknown', told: UNCLEAR },
])('$status with $MENSAGEM means: $outcome', async ({ status, MENSAGEM, outcome, told }) => {
  playServices(() => ({ status, body: { ES_MENSAGEM: { MENSAGEM } } }));
  expect(await sendMovement([])).toBe(outcome);
  expect(notices).toEqual([told]);
});

test('a call that reached nobody counts as refused, not as unknown', async () => {
  const unsent = { status: 504, data: [], message: 'failed to connect', isUnsent: true };
  vi.spyOn(QidClient, 'create').mockResolvedValueOnce(unsent as never);
  expect(await sendMovement([])).toBe('refused');
  expect(notices).toEqual([FAILED]);
});

test('the ERP’s message is also read from a list', async () => {
  playServices(() => ({ body: { ES_MENSAGEM: [null, { MENSAGEM: 'Movimentação realizada' }] } }));
  expect(await sendMovement([])).toBe('created');
});

const choice = { destination: 'QUEBRA', deposit: '0001', motive: '' };
const rest = { quantity: '2.000', login: 'ANA', storeId: 'B031' };

test.each([
  { by: 'its bar code', ean: '789', sent: { IV_EAN: 'X', IV_MATERIAL: '789' } },
  {
    by: 'its number without one',
    ean: '',
    sent: { IV_EAN: '', IV_MATERIAL: '000000000000000042' },
  },
])('a product is sent by $by', ({ ean, sent }) => {
  expect(movementLine({ ean, sku: '42', ...choice, ...rest })).toMatchObject(sent);
});
