import { Overtaken, write } from '@mobile/feature-kit';
import { GoogleCrashlytics } from '@mobile/older-clients';
import { clock } from '@mobile/platform';
import dayjs from 'dayjs';
import { ReceiveMerchandiseClient } from '../../../../clients/receive-merchandise-client';
import { type GatheredInvoice, hasProtocol, protocolOf } from '../invoices/gathered-invoice';
import { chosenOf, NobodyTells, readChosenAnew } from '../invoices/read-anew';
import { type Page, whileWaiting } from '../page-state';
import { findLogin } from './find-login';
import { isFlawless, judgeDriver } from './judge-driver';
import { NO_CONNECTION } from './read-creation';
import { readForms } from './read-forms';
import { refusalIn } from './refusal';
import { openTaxPortal, taxPortalAddress } from './tax-portal';

const READY = ['Validada', 'Validada c/Dev'];

const isStarted = ({ status_saida }: GatheredInvoice) => status_saida === 'X';

const isKnownAsStarted = (page: Page, invoice: GatheredInvoice) =>
  page.get().startedProtocols.includes(protocolOf(invoice));

function noteStarted(page: Page, invoices: GatheredInvoice[]): void {
  const protocols = [...page.get().startedProtocols, ...invoices.map(protocolOf)];
  page.set({ startedProtocols: [...new Set(protocols)] });
}

/** Why the receiving of these invoices can't be started; nothing when it can. */
function obstacleTo(chosen: GatheredInvoice[]): string | undefined {
  if (chosen.length === 0) return 'Ao menos uma nota fiscal precisa ser selecionada.';
  if (!chosen.every(hasProtocol)) return 'Uma ou mais notas fiscais não possuem protocolo ainda.';
  if (new Set(chosen.map(protocolOf)).size > 1) {
    return 'As notas fiscais selecionadas são de protocolos diferentes. Envie um protocolo de cada vez.';
  }
  return chosen.every(({ fl_status = '' }) => READY.includes(fl_status))
    ? undefined
    : "A(s) nota(s) fiscai(s) selecionada(s) precisa(m) estar com status de 'Validada' ou 'Validada com Devolução.'";
}

/** Opens the form that starts the receiving; for what has been started already, the tax portal. */
export function handleStartReceiving(page: Page): void {
  const chosen = chosenOf(page);
  const started = chosen.filter((it) => isStarted(it) || isKnownAsStarted(page, it));
  for (const _ of started) openTaxPortal(taxPortalAddress(page.get()));
  noteStarted(page, started);

  const obstacle = obstacleTo(chosen);
  if (obstacle) page.tell({ title: 'Aviso', subtitle: 'Nota Fiscal', message: obstacle });
  else if (started.length > 0) {
    const message = 'Protocolo já iniciado. Acessando Portal Tributário.';
    page.tell({ title: 'Aviso', subtitle: 'Protocolo', message });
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
    const { inicioRecebimento } = page.get();
    const { driver, phone, companion, carrier } = readForms(page.get());
    const { cpf, name, board } = driver;
    if (!cpf || !name || !board || phone === '' || !carrier.RNTRC) {
      return page.tell({ title: 'Aviso', message: 'Todos os campos são obrigatórios.' });
    }
    const driverMarks = { ...judgeDriver(driver), validatePhone: !phone };
    page.set({ driverMarks });
    const isCarrierKnown = carrier.RNTRC.length === 8;
    if (!isCarrierKnown) page.tell({ title: 'Aviso', message: 'RNTRC deve conter 8 dígitos.' });
    if (!isCarrierKnown || !phone || !isFlawless(driverMarks)) return;
    try {
      const idLogin = await findLogin();
      const start = {
        inicioRecebimento,
        celularMotorista: phone,
        nuRntrc: carrier.RNTRC,
        idLogin,
        nomeTransportador: carrier.name,
        cnpjTransportador: carrier.cnpj,
        nomeAcompanhante: companion.name,
        cpfAcompanhante: companion.cpf,
        nmMotorista: name,
        cpfMotorista: cpf,
        placa: board,
      };
      const answer = await write({
        async isOvertaken() {
          const chosen = await readChosenAnew(page);
          // Whoever has started the truck here may correct what they typed.
          const isForeign = chosen.some((it) => isStarted(it) && !isKnownAsStarted(page, it));
          return isForeign || obstacleTo(chosen) !== undefined;
        },
        find: { because: 'The next try finds the truck started, and leads on to the tax portal' },
        send: (to) =>
          to(ReceiveMerchandiseClient).updateStartDateReceiving({
            idProtocolo: String(chosenOf(page)[0]?.id),
            ...start,
          }),
      });
      const refusal = refusalIn(answer);
      if (refusal) page.tell({ title: 'Aviso', message: refusal });
      else offerTaxPortal(page);
    } catch (error) {
      if (error instanceof Overtaken) {
        page.set({ mode: 'PAGE_PROTOCOL' });
        return handleStartReceiving(page);
      }
      const message =
        error instanceof NobodyTells
          ? NO_CONNECTION
          : 'Erro ao enviar o protocolo ao Portal Tributário.';
      page.tell({ title: 'Erro', message });
      if (error instanceof Error) void GoogleCrashlytics.setLogEvent(error, 'send-protocol');
    }
  });
}

function offerTaxPortal(page: Page): void {
  const address = taxPortalAddress(page.get());
  if (!address) return;
  noteStarted(page, chosenOf(page));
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
