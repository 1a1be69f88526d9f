import { FieldValidation } from '@mobile/ondra-br-common-components';
import { objectionToKey } from '@mobile/protocol-generation-source';
import { ReceiveMerchandiseClient } from '../../../../clients/receive-merchandise-client';
import { type Page, whileWaiting } from '../page-state';
import { addItemListNF } from './join-list';
import { tellFailedSearch } from './tell-failed-search';

const NOT_FOUND = { title: 'Aviso', message: 'A nota fiscal não foi encontrada.' };
const missing = (message: string) => ({
  title: 'Aviso',
  subtitle: 'Campos obrigatórios!',
  message,
});

const withoutNumber = (page: Page) => ({ ...page.get().manualData, nf: '' });

/** Looks up the access key that the camera has read. */
export function searchByKey(page: Page, key: string): Promise<void> {
  return whileWaiting(async () => {
    page.set({ addNewItem: false });
    if (!key) return page.tell(missing('A chave da nota fiscal é obrigatória.'));
    const message = objectionToKey(key);
    if (message) return page.tell({ title: 'Aviso', subtitle: 'Chave inválida', message });
    try {
      const [found] = (await ReceiveMerchandiseClient.getNfByKey(key)) || [];
      page.set({ manualData: withoutNumber(page) });
      if (found) void addItemListNF(page, found);
      else page.tell(NOT_FOUND);
    } catch (error) {
      tellFailedSearch(page, error);
    }
  });
}

function isTaxNumber(text: string): boolean {
  if (text.length === 11) return FieldValidation.isValidCPF(text);
  return text.length === 14 && FieldValidation.isValidCNPJ(text);
}

/** Looks up what was typed. The protocol's driver is taken into the forms that follow. */
export function searchManually(page: Page): Promise<void> {
  return whileWaiting(async () => {
    const { manualData } = page.get();
    const { nf, serie, cpfCnpj } = manualData;
    if (!nf || !serie || !cpfCnpj) return page.tell(missing('Todos os campos são obrigatórios!'));
    if (!isTaxNumber(cpfCnpj)) {
      return page.set({ manualData: { ...manualData, validateCpfCnpj: true } });
    }
    try {
      const [found] = (await ReceiveMerchandiseClient.getNfByNumber(nf, serie, cpfCnpj)) || [];
      if (!found) return page.tell(NOT_FOUND);
      page.set({
        driverData: {
          cpf: found.cpf ?? '',
          name: found.nm_motorista ?? '',
          board: found.placa ?? '',
          phone: '',
        },
        driverMarks: { validateCpf: false, validateName: false, validateBoard: false },
        addNewItem: false,
        manualData: withoutNumber(page),
      });
      void addItemListNF(page, found, { notaForUrl: nf, serieForUrl: serie, cnpjForUrl: cpfCnpj });
    } catch (error) {
      tellFailedSearch(page, error);
    }
  });
}
