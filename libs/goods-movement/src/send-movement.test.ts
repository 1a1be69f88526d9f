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
  [200, 'Movimentação realizada com sucesso', 'created', SENT],
  [200, 'Gravado, apesar de um erro de impressão', 'created', SENT],
  [200, 'erro', 'refused', 'error: erro'],
  [200, ' ERRO: depósito fechado', 'refused', 'error:  ERRO: depósito fechado'],
  [200, 'Inválido para a loja', 'refused', 'error: Inválido para a loja'],
  [200, 'INVÁLIDA', 'refused', 'error: INVÁLIDA'],
  [200, '', 'unknown', UNCLEAR],
  [500, undefined, 'refused', FAILED],
  [504, undefined, 'unknown', UNCLEAR],
])('%d with "%s" means: %s', async (status, MENSAGEM, outcome, told) => {
  playServices(() => ({ status, body: { ES_MENSAGEM: { MENSAGEM } } }));
  expect(await sendMovement([])).toBe(outcome);
  expect(notices).toEqual([told]);
});

test('the ERP has nothing where nobody was reached', async () => {
  const unsent = { status: 504, data: [], message: 'failed to connect', isUnsent: true };
  vi.spyOn(QidClient, 'create').mockResolvedValueOnce(unsent as never);
  expect(await sendMovement([])).toBe('refused');
  expect(notices).toEqual([FAILED]);
});

test('what the ERP says is heard as the only one of a list, too', async () => {
  playServices(() => ({ body: { ES_MENSAGEM: [null, { MENSAGEM: 'Movimentação realizada' }] } }));
  expect(await sendMovement([])).toBe('created');
});

const choice = { destination: 'QUEBRA', deposit: '0001', motive: '' };
const by = { quantity: '2.000', login: 'ANA', storeId: 'B031' };

test.each([
  [{ ean: '789', sku: '42' }, 'X', '789'],
  [{ ean: '', sku: '42' }, '', '000000000000000042'],
])('the ERP knows %j by "%s" and %s', (codes, IV_EAN, IV_MATERIAL) => {
  expect(movementLine({ ...codes, ...choice, ...by })).toMatchObject({ IV_EAN, IV_MATERIAL });
});
