import { ConflictError, fetchOnce, write } from '@mobile/feature-kit';
import { GoogleCrashlytics } from '@mobile/older-clients';
import { ReceiveMerchandiseClient } from '../../../../clients/receive-merchandise-client';
import { FETCHED_AT_EACH_STEP } from '../fetched-at-each-step';
import { hasProtocol } from '../invoices/gathered-invoice';
import { getSelectedInvoices, refreshSelectedInvoices } from '../invoices/refresh-invoices';
import { type PageStore, VIEW, withWaitOverlay } from '../page-store';
import { retryIfRefused } from '../retry-if-refused';
import { bindProtocol } from './bind-protocol';
import { findLogin } from './find-login';
import { NO_CONNECTION, parseCreation } from './parse-creation';
import { hasNoErrors, validateDriver } from './validate-driver';

/** Whether some of the chosen invoices are under a protocol already. If so, the user is told. */
function notifyIfBound(page: PageStore): boolean {
  const isBound = getSelectedInvoices(page).some(hasProtocol);
  if (isBound) {
    page.showDialog({
      title: 'Aviso',
      subtitle: 'Notas fiscais',
      message: 'As notas fiscais já constam com protocolo vinculado.',
    });
  }
  return isBound;
}

/** Opens the driver's form for the chosen invoices. */
export function handleGenerateProtocol(page: PageStore): void {
  if (notifyIfBound(page)) return;
  if (getSelectedInvoices(page).length > 0) page.set({ mode: VIEW.driverForm });
  else {
    const message = 'Ao menos uma nota fiscal precisa ser selecionada.';
    page.showDialog({ title: 'Aviso', subtitle: 'Nota fiscal', message });
  }
}

/** Has the gateway make a protocol for the truck, and puts the chosen invoices under it. */
export function generateProtocol(page: PageStore): Promise<void> {
  return withWaitOverlay(async () => {
    const { driverData, listNF } = page.get();
    const { cpf, name, board: plate } = driverData;
    if (!cpf || !name || !plate) {
      return page.showDialog({ title: 'Aviso', message: 'Todos os campos são obrigatórios.' });
    }
    const driverMarks = validateDriver(driverData, { needsFullName: true });
    page.set({ driverMarks });
    if (!hasNoErrors(driverMarks)) return;
    try {
      const login = await findLogin();
      // All gathered invoices are for one store.
      const [store] = await fetchOnce(FETCHED_AT_EACH_STEP, (readFrom) =>
        readFrom(ReceiveMerchandiseClient).getStoreMurvanelById(String(listNF[0]?.cd_loja)),
      );
      if (!store) throw new Error('The gateway does not know the store');
      const cnpj = String(store.nu_cnpjLoja);
      const { answer } = await write({
        hasConflict: async () => (await refreshSelectedInvoices(page)).some(hasProtocol),
        findSent: {
          skippedBecause:
            'The gateway finds a protocol only by its number, and that is in the lost answer',
        },
        send: (writeTo) =>
          retryIfRefused(
            () => writeTo(ReceiveMerchandiseClient).createProtocol(cpf, cnpj, name, plate, login),
            { isFinal: (answer) => parseCreation(answer) !== 'retry' },
          ),
      });
      const creation = parseCreation(answer);
      if (creation === 'retry') return page.showDialog({ title: 'Aviso', message: NO_CONNECTION });
      if ('objection' in creation)
        return page.showDialog({ title: 'Aviso', message: creation.objection });
      await bindProtocol(page, { protocol: creation.protocol, login }, getSelectedInvoices(page));
    } catch (error) {
      if (error instanceof ConflictError) return notifyConflict(page);
      page.showDialog({ title: 'Erro', message: NO_CONNECTION });
      if (error instanceof Error) void GoogleCrashlytics.setLogEvent(error, 'protocol-generate');
    }
  });
}

/** Somebody else has made a protocol for the truck: leads back to the list, from where the user can go on with it. */
function notifyConflict(page: PageStore): void {
  page.set({ mode: VIEW.list });
  notifyIfBound(page);
}
