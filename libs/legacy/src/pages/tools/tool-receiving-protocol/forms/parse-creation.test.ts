import { HttpError } from '@mobile/platform';
import { expect, test } from 'vitest';
import { NO_CONNECTION, parseCreation } from './parse-creation';

const refused = (status: number) =>
  new HttpError(`Request failed with status code ${status}`, { status, headers: {}, data: '' });
const unreachable = { objection: NO_CONNECTION };

test.each([
  [987, { protocol: '987' }],
  ['987', { protocol: '987' }],
  ['Bad Request', 'retry'],
  [refused(500), 'retry'],
  // The protocol may exist by now.
  [new HttpError('Request timed out', undefined, { timedOut: true }), unreachable],
  [refused(504), unreachable],
  [new HttpError('Failed to fetch'), unreachable],
  ['Erro: loja não encontrada', { objection: 'Erro: loja não encontrada' }],
  ['error', unreachable],
  ['', unreachable],
  [undefined, unreachable],
  [null, unreachable],
  ['Serviço indisponível', unreachable],
  [{ message: 'x' }, unreachable],
])('the gateway’s answer %o to a new protocol means %o', (answer, meaning) => {
  expect(parseCreation(answer)).toEqual(meaning);
});
