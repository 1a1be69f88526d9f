import { expect, test, vi } from 'vitest';
import { ReceiveMerchandiseClient } from '../../../../clients/receive-merchandise-client';
import { createPageStore } from '../page-store';
import { addItemListNF } from './add-to-list';
import { searchManually } from './search-nf';

const supplier = '39470630000165';
const trucks = [
  { nu_notafiscal: '01', id: 7, nm_motorista: 'Gilson Tavares' },
  { nu_notafiscal: '2', id: 8, nm_motorista: 'Edvaldo Pontes' },
];

// The overlay needs a page.
vi.mock('../page-store', async (original) => ({
  ...(await original<typeof import('../page-store')>()),
  withWaitOverlay: (run: () => Promise<unknown>) => run(),
}));

test('an invoice of another truck is refused, and doesn’t change the driver', async () => {
  vi.spyOn(ReceiveMerchandiseClient, 'getNfByNumber').mockImplementation(async (number) =>
    trucks.filter(({ nu_notafiscal }) => nu_notafiscal === number),
  );
  vi.spyOn(ReceiveMerchandiseClient, 'getNfSameProtocol').mockResolvedValue([]);
  const page = createPageStore();
  for (const nf of ['01', '2']) {
    const manualData = { nf, serie: '1', cpfCnpj: supplier, validateCpfCnpj: true };
    page.set({ addNewItem: true, manualData });
    await searchManually(page);
  }
  expect(page.get().dialogs[0]?.message).toBe('A nota fiscal está em um protocolo diferente.');
  expect(page.get().driverData.name).toBe('Gilson Tavares');
  // The last number was wrong, this one is right.
  expect(page.get().manualData.validateCpfCnpj).toBe(false);
});

test.each([
  { how: 'cleared', empty: 'resetExceptTypedInvoice', left: [] },
  // Removing a wrong truck's invoice keeps no other from joining.
  { how: 'emptied by a removal', empty: 'resetAfterRemoval', left: [{ nu_notafiscal: '2' }] },
] as const)(
  'invoices that were still being loaded stay out of a list that is $how',
  async ({ empty, left }) => {
    const page = createPageStore();
    let scannedNext: Promise<boolean> | undefined;
    vi.spyOn(ReceiveMerchandiseClient, 'getNfSameProtocol').mockImplementation(async () => {
      if (scannedNext) return [];
      scannedNext = addItemListNF(page, { nu_notafiscal: '2' });
      page[empty]();
      return [{ nu_notaFiscal: '3', id: 7 }];
    });
    await addItemListNF(page, { nu_notafiscal: '1' });
    await scannedNext;
    expect(page.get().listNF).toMatchObject(left);
  },
);

test('an invoice that is still being loaded joins the list, though the only other one was removed', async () => {
  const page = createPageStore();
  const invoices = vi.spyOn(ReceiveMerchandiseClient, 'getNfSameProtocol').mockResolvedValue([]);
  await addItemListNF(page, { nu_notafiscal: '1', id: 7 });
  invoices.mockImplementation(async () => {
    page.resetAfterRemoval();
    return [];
  });
  await addItemListNF(page, { nu_notafiscal: '2', id: 7 });
  expect(page.get().listNF).toMatchObject([{ nu_notafiscal: '2' }]);
});
