import { GoogleCrashlytics } from '@mobile/older-clients';
import { ReceiveMerchandiseClient } from '../../../../clients/receive-merchandise-client';
import { hasProtocol, isSameInvoice } from '../invoices/gathered-invoice';
import { type Page, whileWaiting } from '../page-state';
import { repeat } from '../repeat';
import { findLogin } from './find-login';
import { isFlawless, isFullName, judgeDriver } from './judge-driver';
import { NO_CONNECTION, readCreation } from './read-creation';
import { refusalIn } from './refusal';

/** Opens the driver's form for the chosen invoices. */
export function handleGenerateProtocol(page: Page): void {
  const chosen = page.get().listNF.filter(({ checked }) => checked);
  if (chosen.some(hasProtocol)) {
    page.tell({
      title: 'Aviso',
      subtitle: 'Notas fiscais',
      message: 'As notas fiscais já constam com protocolo vinculado.',
    });
  } else if (chosen.length > 0) {
    page.set({ mode: 'GENERATE_PROTOCOL' });
  } else {
    page.tell({
      title: 'Aviso',
      subtitle: 'Nota fiscal',
      message: 'Ao menos uma nota fiscal precisa ser selecionada.',
    });
  }
}

/** Has the gateway make a protocol for the truck, and puts the chosen invoices under it. */
export function generateProtocol(page: Page): Promise<void> {
  return whileWaiting(async () => {
    const { driverData, listNF } = page.get();
    const { cpf, name, board } = driverData;
    if (!cpf || !name || !board) {
      return page.tell({ title: 'Aviso', message: 'Todos os campos são obrigatórios.' });
    }
    const driverMarks = judgeDriver(driverData, isFullName);
    page.set({ driverMarks });
    if (!isFlawless(driverMarks)) return;
    try {
      const login = await findLogin();
      const [store] = await ReceiveMerchandiseClient.getStoreMurvanelById(
        String(listNF[0]?.cd_loja),
      );
      if (!store) throw new Error('The gateway does not know the store');
      const answer = await repeat(
        () =>
          ReceiveMerchandiseClient.createProtocol(
            cpf,
            String(store.nu_cnpjLoja),
            name,
            board,
            login,
          ),
        (it) => readCreation(it) !== 'again',
      );
      const creation = readCreation(answer);
      if (creation === 'nothing') return;
      if (creation === 'again') return page.tell({ title: 'Aviso', message: NO_CONNECTION });
      if ('objection' in creation)
        return page.tell({ title: 'Aviso', message: creation.objection });
      await bindProtocol(page, creation.protocol, login);
    } catch (error) {
      page.tell({ title: 'Erro', message: NO_CONNECTION });
      if (error instanceof Error) void GoogleCrashlytics.setLogEvent(error, 'protocol-generate');
    }
  });
}

/** An empty list or text. */
const isEmpty = (answer: unknown) => (Array.isArray(answer) ? answer.length === 0 : !answer);

async function bindProtocol(page: Page, protocol: string, login: string): Promise<void> {
  const failed: unknown[] = [];
  for (const invoice of page.get().listNF) {
    if (!invoice.checked || hasProtocol(invoice)) continue;
    const { nu_cnpjfornecedor = '', nu_notafiscal = '', nu_serie = '' } = invoice;
    const answer = await repeat(
      () =>
        ReceiveMerchandiseClient.addNfToProtocol(
          protocol,
          nu_cnpjfornecedor,
          nu_notafiscal,
          nu_serie,
          login,
        ),
      (it) => !isEmpty(it),
    );
    const refusal = refusalIn(answer);
    if (refusal || isEmpty(answer)) {
      failed.push(refusal ? `${nu_notafiscal} (${refusal})` : nu_notafiscal);
      continue;
    }
    const { listNF } = page.get();
    page.set({
      listNF: listNF.map((it) => (isSameInvoice(it, invoice) ? { ...it, id: protocol } : it)),
    });
  }
  page.set({ blockProtocolBtn: true, mode: 'PAGE_PROTOCOL' });
  page.tell({ title: 'Aviso', subtitle: 'Protocolo', message: `Protocolo ${protocol}` });
  if (failed.length === 0) return;
  page.tell({
    title: 'Erro',
    subtitle: 'Protocolo',
    message: `Estas notas fiscais não foram vinculadas ao protocolo: ${failed.join(', ')}.`,
  });
}
