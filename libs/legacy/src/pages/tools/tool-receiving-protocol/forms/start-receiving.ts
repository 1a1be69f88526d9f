import { GoogleCrashlytics } from '@mobile/older-clients';
import { clock } from '@mobile/platform';
import dayjs from 'dayjs';
import { ReceiveMerchandiseClient } from '../../../../clients/receive-merchandise-client';
import { hasProtocol } from '../invoices/gathered-invoice';
import { type Page, whileWaiting } from '../page-state';
import { findLogin } from './find-login';
import { isFlawless, judgeDriver } from './judge-driver';
import { refusalIn } from './refusal';
import { openTaxPortal, taxPortalAddress } from './tax-portal';

const READY = ['Validada', 'Validada c/Dev'];

/** Opens the form that starts the receiving; for what has been started already, the tax portal. */
export function handleStartReceiving(page: Page): void {
  const { listNF, protocolAlreadyStarted: wasStarted } = page.get();
  const chosen = listNF.filter(({ checked }) => checked);
  const started = chosen.filter(({ status_saida }) => status_saida === 'X' || wasStarted);
  for (const _ of started) openTaxPortal(taxPortalAddress(page.get()));
  if (chosen.some(({ status_saida }) => status_saida === 'X')) {
    page.set({ protocolAlreadyStarted: true });
  }

  const tell = (message: string, subtitle = 'Nota Fiscal') =>
    page.tell({ title: 'Aviso', subtitle, message });
  if (chosen.length === 0) tell('Ao menos uma nota fiscal precisa ser selecionada.');
  else if (!chosen.every(hasProtocol)) {
    tell('Uma ou mais notas fiscais não possuem protocolo ainda.');
  } else if (!chosen.every(({ fl_status = '' }) => READY.includes(fl_status))) {
    tell(
      "A(s) nota(s) fiscai(s) selecionada(s) precisa(m) estar com status de 'Validada' ou 'Validada com Devolução.'",
    );
  } else if (started.length > 0) {
    tell('Protocolo já iniciado. Acessando Portal Tributário.', 'Protocolo');
  } else {
    page.set({
      inicioRecebimento: dayjs(clock.now()).format('DD/MM/YYYY HH:mm:ss'),
      mode: 'TAXPORTAL',
    });
  }
}

/** Records that the goods are being taken in, and offers the tax portal. */
export function startReceiving(page: Page): Promise<void> {
  return whileWaiting(async () => {
    const { driverData, companionData, carrierData, ...state } = page.get();
    const { cpf, name, board, phone } = driverData;
    if (!cpf || !name || !board || !phone || !carrierData.RNTRC) {
      return page.tell({ title: 'Aviso', message: 'Todos os campos são obrigatórios.' });
    }
    const driverMarks = judgeDriver(driverData);
    page.set({ driverMarks });
    const isCarrierKnown = carrierData.RNTRC.length === 8;
    if (!isCarrierKnown) page.tell({ title: 'Aviso', message: 'RNTRC deve conter 8 dígitos.' });
    if (!isCarrierKnown || !isFlawless(driverMarks)) return;
    try {
      const answer = await ReceiveMerchandiseClient.updateStartDateReceiving({
        idProtocolo: String(state.listNF.find(({ checked }) => checked)?.id),
        inicioRecebimento: state.inicioRecebimento,
        celularMotorista: state.dddPhone + phone,
        nuRntrc: carrierData.RNTRC,
        idLogin: await findLogin(),
        nomeTransportador: carrierData.name,
        cnpjTransportador: carrierData.cnpj,
        nomeAcompanhante: companionData.name,
        cpfAcompanhante: companionData.cpf,
        nmMotorista: name,
        cpfMotorista: cpf,
        placa: board,
      });
      const refusal = refusalIn(answer);
      if (refusal) page.tell({ title: 'Aviso', message: refusal });
      else offerTaxPortal(page);
    } catch (error) {
      page.tell({ title: 'Erro', message: 'Erro ao enviar o protocolo ao Portal Tributário.' });
      if (error instanceof Error) void GoogleCrashlytics.setLogEvent(error, 'send-protocol');
    }
  });
}

function offerTaxPortal(page: Page): void {
  const address = taxPortalAddress(page.get());
  if (!address) return;
  page.set({ protocolAlreadyStarted: true });
  page.tell({
    title: 'Aviso',
    message:
      'Protocolo Iniciado. As notas fiscais devem ser enviadas ao ERP no Portal Tributário. Deseja abrir o Portal Tributário?',
    onConfirm() {
      const wasTyped = page.get().key.length !== 44;
      page.set({ addNewItem: false, ...(wasTyped && { readingType: 'eletronic' }) });
      page.reset();
      openTaxPortal(address);
    },
  });
}
