import { clock } from '@mobile/platform';
import { expect, onTestFinished, test } from 'vitest';
import { withPermit } from '../../../platform/testing/with-permit';
import { playServices } from '../../testing/play-services';
import ValidateNFeClient from './validate-nfe-client';

async function saved(store: string | number | undefined, totals?: string[]) {
  clock.set(new Date('2024-05-31T15:00:00Z'));
  onTestFinished(() => clock.set());
  const calls = playServices(() => ({}));
  const productsNfe = totals?.map((VALOR_TOTAL) => ({ VALOR_TOTAL }));
  await withPermit(ValidateNFeClient).saveValidateNFe(
    {
      store,
      accessKey: '3524',
      numNF: '0099',
      series: '1',
      nfeDate: '20240531',
      nfeClient: 'Bar',
      productsNfe,
    },
    { nameClient: 'João', cpfClient: '529' },
    'ANA',
  );
  return calls[0]?.body;
}

test('the exit of an invoice is recorded with the person who took the goods', async () => {
  expect(await saved('0123', ['10.25', '5.50'])).toEqual({
    store: 'B123',
    user: 'ANA',
    dateNfe: '20240531',
    numberNfe: '0099',
    series: '1',
    keyAccess: '3524',
    totalPriceNfe: '15.8',
    client: 'Bar',
    receiver: 'João',
    cpf: '529',
    deliveryDate: '2024-05-31T15:00:00.000Z',
    products: [{ VALOR_TOTAL: '10.25' }, { VALOR_TOTAL: '5.50' }],
  });
});

test("the ERP's numbers go back as it wrote them", async () => {
  const header = { DOCNUM: 912, LOJA: 31, NFENUM: 22041, SERIE: '01', DT_DOCUMENTO: 20240531 };
  playServices(() => ({ body: { ET_HEADER: [header], ET_ITENS: [{ VALOR_TOTAL: 9.9 }] } }));
  const { data } = await withPermit(ValidateNFeClient).consultNFeByCode('3524', 'ANA');
  expect(data).toEqual({ ET_HEADER: [header], ET_ITENS: [{ VALOR_TOTAL: 9.9 }] });
});

test.each([
  ['B123', 'B123'],
  ['123', 'B123'],
  [31, 'B31'],
  ['01234', 'B01234'],
  // The goods have left by then: their receiver is recorded all the same.
  [undefined, undefined],
])('an invoice of the store "%s" is recorded for "%s"', async (store, code) => {
  expect((await saved(store, [])).store).toBe(code);
});

test.each([
  [[], '0.0'],
  [undefined, '0.0'],
  [['10.10', '5.05'], '15.2'],
  [['1', ''], '1.0'],
])('an invoice with the items %j is worth %s', async (totals, total) => {
  expect((await saved('123', totals)).totalPriceNfe).toBe(total);
});
