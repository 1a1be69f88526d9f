import { fetchOnce } from '@mobile/feature-kit';
import { FieldValidation } from '@mobile/ondra-br-common-components';
import { objectionToKey } from '@mobile/protocol-generation-source';
import {
  type IProtocolInvoice,
  ReceiveMerchandiseClient,
} from '../../../../clients/receive-merchandise-client';
import { FETCHED_AT_EACH_STEP } from '../fetched-at-each-step';
import { type PageStore, withWaitOverlay } from '../page-store';
import { addItemListNF } from './add-to-list';
import { objectionToJoining } from './gathered-invoice';
import { notifyFailedSearch } from './notify-failed-search';

const NOT_FOUND = { title: 'Aviso', message: 'A nota fiscal não foi encontrada.' };
const emptyFields = (message: string) => ({
  title: 'Aviso',
  subtitle: 'Campos obrigatórios!',
  message,
});

/** The next invoice often has the same series and supplier. */
const keepSeriesAndSupplier = (page: PageStore) => ({ ...page.get().manualData, nf: '' });

export function searchByKey(page: PageStore, key: string): Promise<void> {
  return withWaitOverlay(async () => {
    page.set({ addNewItem: false });
    if (!key) return page.showDialog(emptyFields('A chave da nota fiscal é obrigatória.'));
    const message = objectionToKey(key);
    if (message) return page.showDialog({ title: 'Aviso', subtitle: 'Chave inválida', message });
    try {
      const [found] =
        (await fetchOnce(FETCHED_AT_EACH_STEP, (readFrom) =>
          readFrom(ReceiveMerchandiseClient).getNfByKey(key),
        )) || [];
      page.set({ manualData: keepSeriesAndSupplier(page) });
      // It also loads the other invoices of the protocol. Nothing typed can get lost, so the user needn't wait for them.
      if (found) void addItemListNF(page, found, { key });
      else page.showDialog(NOT_FOUND);
    } catch (error) {
      notifyFailedSearch(page, error);
    }
  });
}

function isTaxNumber(text: string): boolean {
  if (text.length === 11) return FieldValidation.isValidCPF(text);
  return text.length === 14 && FieldValidation.isValidCNPJ(text);
}

/**
 * Fills `DriverForm` and `StartReceivingForm` with the driver whom a typed invoice names. Where it names none, what was
 * typed about the same truck stays. An invoice that the camera has read fills in nothing.
 */
function fillInDriver(page: PageStore, { cpf, nm_motorista, placa }: IProtocolInvoice): void {
  const { listNF, driverData } = page.get();
  const typed = listNF.length > 0 ? driverData : { cpf: '', name: '', board: '', phone: '' };
  page.set({
    driverData: {
      ...typed,
      // A CPF that came as a number has lost its first zeros.
      cpf: cpf ? String(cpf).padStart(11, '0') : typed.cpf,
      name: nm_motorista || typed.name,
      board: placa || typed.board,
    },
    driverMarks: {}, // no errors
  });
}

export async function searchManually(page: PageStore): Promise<void> {
  const { manualData } = page.get();
  const { nf, serie, cpfCnpj } = manualData;
  if (!nf || !serie || !cpfCnpj)
    return page.showDialog(emptyFields('Todos os campos são obrigatórios!'));
  const isWrong = !isTaxNumber(cpfCnpj);
  page.set({ manualData: { ...manualData, validateCpfCnpj: isWrong } });
  if (isWrong) return;
  return withWaitOverlay(async () => {
    try {
      const [found] =
        (await fetchOnce(FETCHED_AT_EACH_STEP, (readFrom) =>
          readFrom(ReceiveMerchandiseClient).getNfByNumber(nf, serie, cpfCnpj),
        )) || [];
      if (!found) return page.showDialog(NOT_FOUND);
      // An invoice that doesn't fit into the list may be of another truck, with another driver.
      if (!objectionToJoining(page.get().listNF, found)) fillInDriver(page, found);
      // Without an access key, the tax portal finds the truck by these.
      const dataForUrl = { notaForUrl: nf, serieForUrl: serie, cnpjForUrl: cpfCnpj };
      const isDone = await addItemListNF(page, found, { dataForUrl });
      if (isDone) page.set({ addNewItem: false, manualData: keepSeriesAndSupplier(page) });
    } catch (error) {
      notifyFailedSearch(page, error);
    }
  });
}
