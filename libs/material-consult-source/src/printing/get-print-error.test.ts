import type { IHttpResult, IMobilePrint } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { getPrintError } from './get-print-error';

const done = { ZRETORNO: { FELD1: 'Etiqueta enviada' } };
const unknown = 'Material não encontrado para impressão!';

test.each([
  [[done], undefined],
  [done, undefined],
  [[{ ZRETORNO: { FELD1: unknown } }], unknown],
  [[], 'ERP retornou erro na impressão móvel'],
  [undefined, 'ERP retornou erro na impressão móvel'],
])('a printer that answers %j has refused with: %s', (IT_RETORNO, refusal) => {
  const answer = { status: 200, data: { IT_RETORNO }, message: '' };
  expect(getPrintError(answer as IHttpResult<IMobilePrint>)).toBe(refusal);
});
