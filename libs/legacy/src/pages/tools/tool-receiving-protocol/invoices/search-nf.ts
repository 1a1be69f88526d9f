import { fetchOnce } from '@mobile/feature-kit';
import { FieldValidation } from '@mobile/ondra-br-common-components';
import { objectionToKey } from '@mobile/protocol-generation-source';
import {
  type IProtocolInvoice,
  ReceiveMerchandiseClient,
} from '../../../../clients/receive-merchandise-client';
import { EACH_STEP } from '../each-step';
import { type Page, whileWaiting } from '../page-state';
import { objectionToJoining } from './gathered-invoice';
import { addItemListNF } from './join-list';
import { notifyFailedSearch } from './notify-failed-search';

const NOT_FOUND = { title: 'Aviso', message: 'A nota fiscal não foi encontrada.' };
const emptyFields = (message: string) => ({
  title: 'Aviso',
  subtitle: 'Campos obrigatórios!',
  message,
});

/** What was typed of the last invoice, for typing the next one: its series and supplier are often the same. */
const withoutNumber = (page: Page) => ({ ...page.get().manualData, nf: '' });

/** Looks up the access key that the camera has read. */
export function searchByKey(page: Page, key: string): Promise<void> {
  return whileWaiting(async () => {
    page.set({ addNewItem: false });
    if (!key) return page.showDialog(emptyFields('A chave da nota fiscal é obrigatória.'));
    const message = objectionToKey(key);
    if (message) return page.showDialog({ title: 'Aviso', subtitle: 'Chave inválida', message });
    try {
      const [found] =
        (await fetchOnce(EACH_STEP, (readFrom) =>
          readFrom(ReceiveMerchandiseClient).getNfByKey(key),
        )) || [];
      page.set({ manualData: withoutNumber(page) });
      if (found) void addItemListNF(page, found);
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
 * Fills the forms that follow with the driver whom the invoice names. Where it names none, what was typed about the
 * same truck stays.
 */
function takeDriver(page: Page, { cpf, nm_motorista, placa }: IProtocolInvoice): void {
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
    driverMarks: {},
  });
}

/** Looks up the invoice that was typed, and adds it to the list. */
export async function searchManually(page: Page): Promise<void> {
  const { manualData } = page.get();
  const { nf, serie, cpfCnpj } = manualData;
  if (!nf || !serie || !cpfCnpj)
    return page.showDialog(emptyFields('Todos os campos são obrigatórios!'));
  if (!isTaxNumber(cpfCnpj)) {
    return page.set({ manualData: { ...manualData, validateCpfCnpj: true } });
  }
  return whileWaiting(async () => {
    try {
      const [found] =
        (await fetchOnce(EACH_STEP, (readFrom) =>
          readFrom(ReceiveMerchandiseClient).getNfByNumber(nf, serie, cpfCnpj),
        )) || [];
      if (!found) return page.showDialog(NOT_FOUND);
      // An invoice that doesn't fit into the list may be of another truck, with another driver.
      if (!objectionToJoining(page.get().listNF, found)) takeDriver(page, found);
      const typed = { notaForUrl: nf, serieForUrl: serie, cnpjForUrl: cpfCnpj };
      const isSettled = await addItemListNF(page, found, typed);
      if (isSettled) page.set({ addNewItem: false, manualData: withoutNumber(page) });
    } catch (error) {
      notifyFailedSearch(page, error);
    }
  });
}
