import { ConflictError, write } from '@mobile/feature-kit';
import { GoogleCrashlytics } from '@mobile/older-clients';
import { clock } from '@mobile/platform';
import dayjs from 'dayjs';
import { ReceiveMerchandiseClient } from '../../../../clients/receive-merchandise-client';
import { type GatheredInvoice, hasProtocol, protocolOf } from '../invoices/gathered-invoice';
import {
  getSelectedInvoices,
  RefreshFailedError,
  refreshSelectedInvoices,
} from '../invoices/refresh-invoices';
import { type PageState, type PageStore, VIEW, withWaitOverlay } from '../page-store';
import { findLogin } from './find-login';
import { NO_CONNECTION } from './parse-creation';
import { refusalIn } from './refusal';
import { openTaxPortal, taxPortalAddress } from './tax-portal';
import { hasNoErrors, validateDriver } from './validate-driver';

// The receiving of a truck starts in three steps, once its invoices are under one protocol:
// 1. "Enviar portal tributário" opens the form about driver and carrier (`handleStartReceiving`). If the receiving was
//    started before, it opens the tax portal instead.
// 2. "Confirmar" in that form tells the gateway that the goods are being taken in (`startReceiving`).
// 3. The user is asked whether to open the tax portal, from where the invoices go to the ERP (`offerTaxPortal`).

/** The states of an invoice whose goods may be taken in. */
const READY = ['Validada', 'Validada c/Dev'];

/** Whether the gateway says that the truck's receiving was started, by whomever. */
const isStarted = ({ status_saida }: GatheredInvoice) => status_saida === 'X';

/** Whether this page has noted the truck's receiving as started, by this user or by somebody else. */
const isKnownAsStarted = (page: PageStore, invoice: GatheredInvoice) =>
  page.get().startedProtocols.includes(protocolOf(invoice));

function markStarted(page: PageStore, invoices: GatheredInvoice[]): void {
  const protocols = [...page.get().startedProtocols, ...invoices.map(protocolOf)];
  page.set({ startedProtocols: [...new Set(protocols)] });
}

/** Undefined when the receiving can be started. */
function objectionToStarting(selected: GatheredInvoice[]): string | undefined {
  if (selected.length === 0) return 'Ao menos uma nota fiscal precisa ser selecionada.';
  if (!selected.every(hasProtocol)) return 'Uma ou mais notas fiscais não possuem protocolo ainda.';
  if (new Set(selected.map(protocolOf)).size > 1) {
    return 'As notas fiscais selecionadas são de protocolos diferentes. Envie um protocolo de cada vez.';
  }
  return selected.every(({ fl_status = '' }) => READY.includes(fl_status))
    ? undefined
    : "A(s) nota(s) fiscai(s) selecionada(s) precisa(m) estar com status de 'Validada' ou 'Validada com Devolução.'";
}

/** Step 1. */
export function handleStartReceiving(page: PageStore): void {
  const selected = getSelectedInvoices(page);
  const started = selected.filter(
    (invoice) => isStarted(invoice) || isKnownAsStarted(page, invoice),
  );
  // One opening for each invoice, though all have the same address, and even if there is an objection to the choice: the
  // stores know it so.
  for (const _ of started) openTaxPortal(taxPortalAddress(page.get()));
  markStarted(page, started);

  const objection = objectionToStarting(selected);
  if (objection) page.showDialog({ title: 'Aviso', subtitle: 'Nota Fiscal', message: objection });
  else if (started.length > 0) {
    const message = 'Protocolo já iniciado. Acessando Portal Tributário.';
    page.showDialog({ title: 'Aviso', subtitle: 'Protocolo', message });
  } else {
    page.set({
      inicioRecebimento: dayjs(clock.now()).format('DD/MM/YYYY HH:mm:ss'),
      mode: VIEW.startReceivingForm,
    });
  }
}

/** Step 2. */
export function startReceiving(page: PageStore): Promise<void> {
  return withWaitOverlay(async () => {
    if (!validateReceivingForm(page)) return;
    try {
      const answer = await sendStart(page, page.get(), await findLogin());
      const refusal = refusalIn(answer);
      if (refusal) page.showDialog({ title: 'Aviso', message: refusal });
      else offerTaxPortal(page);
    } catch (error) {
      if (error instanceof ConflictError) {
        page.set({ mode: VIEW.list });
        return handleStartReceiving(page);
      }
      const message =
        error instanceof RefreshFailedError
          ? NO_CONNECTION
          : 'Erro ao enviar o protocolo ao Portal Tributário.';
      page.showDialog({ title: 'Erro', message });
      if (error instanceof Error) void GoogleCrashlytics.setLogEvent(error, 'send-protocol');
    }
  });
}

/** If something is missing or wrong, the user is told. */
function validateReceivingForm(page: PageStore): boolean {
  const { driverData, carrierData } = page.get();
  const { cpf, name, board, phone } = driverData;
  if (!cpf || !name || !board || !phone || !carrierData.RNTRC) {
    page.showDialog({ title: 'Aviso', message: 'Todos os campos são obrigatórios.' });
    return false;
  }
  const driverMarks = validateDriver(driverData);
  page.set({ driverMarks });
  const isRntrcWhole = carrierData.RNTRC.length === 8;
  if (!isRntrcWhole) page.showDialog({ title: 'Aviso', message: 'RNTRC deve conter 8 dígitos.' });
  return isRntrcWhole && hasNoErrors(driverMarks);
}

/** Raises `ConflictError` when somebody else has started the truck, or its invoices no longer fit. */
function sendStart(
  page: PageStore,
  { driverData, companionData, carrierData, dddPhone, inicioRecebimento }: PageState,
  idLogin: string,
): Promise<unknown> {
  const start = {
    inicioRecebimento,
    celularMotorista: dddPhone + driverData.phone,
    nuRntrc: carrierData.RNTRC,
    idLogin,
    nomeTransportador: carrierData.name,
    cnpjTransportador: carrierData.cnpj,
    nomeAcompanhante: companionData.name,
    cpfAcompanhante: companionData.cpf,
    nmMotorista: driverData.name,
    cpfMotorista: driverData.cpf,
    placa: driverData.board,
  };
  return write({
    async hasConflict() {
      const selected = await refreshSelectedInvoices(page);
      // If the truck was started from this page, the user is correcting what they typed, and may send it again.
      const isStartedByOthers = selected.some(
        (invoice) => isStarted(invoice) && !isKnownAsStarted(page, invoice),
      );
      return isStartedByOthers || objectionToStarting(selected) !== undefined;
    },
    findSent: {
      skippedBecause: 'The next try finds the truck started, and leads on to the tax portal',
    },
    send: (writeTo) =>
      writeTo(ReceiveMerchandiseClient).updateStartDateReceiving({
        // All have the same protocol. This is its number as it came, with any zeros in front.
        idProtocolo: String(getSelectedInvoices(page)[0]?.id),
        ...start,
      }),
  });
}

/** Step 3. If the user opens the tax portal, the page begins anew for the next truck. */
function offerTaxPortal(page: PageStore): void {
  const address = taxPortalAddress(page.get());
  if (!address) return; // only if every chosen invoice lacks its number, series or supplier
  markStarted(page, getSelectedInvoices(page));
  page.showDialog({
    title: 'Aviso',
    message:
      'Protocolo Iniciado. As notas fiscais devem ser enviadas ao ERP no Portal Tributário. Deseja abrir o Portal Tributário?',
    onConfirm() {
      // Without an access key the invoice was typed. The next truck begins with the camera again.
      const wasTyped = !page.get().key;
      // `reset` leaves both as they are.
      page.set({ addNewItem: false, ...(wasTyped && { readingType: 'eletronic' }) });
      page.reset();
      openTaxPortal(address);
    },
  });
}
