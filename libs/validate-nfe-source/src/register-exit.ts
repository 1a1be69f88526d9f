import {
  answerOf,
  type Doubts,
  type FormSubject,
  ONLY_SILENCE,
  Unanswered,
  unsettled,
  write,
} from '@mobile/feature-kit';
import { type INFeLookup, ValidateNFeClient } from '@mobile/ondra-br-common-components';
import { tidyWords } from '@mobile/platform';

/** Who takes the goods along. */
export interface Receiver {
  name: string;
  /** CPF or CNPJ, digits only. */
  document: string;
}

/** A delivery that is still to be recorded. Lies on the device for days, for whoever opens the invoice next. */
export interface OwedDelivery extends Receiver {
  /** The ERP has the exit. Missing while nobody knows. */
  hasLeft?: true;
  /** It may have been recorded: it was sent, and no clear answer has come. */
  isSent?: true;
}

const idOf = (invoice: FormSubject) => ({ ...invoice, form: 'delivery' });

export const owedDelivery = (invoice: FormSubject): OwedDelivery | undefined =>
  unsettled.find(idOf(invoice)) as OwedDelivery | undefined;

const keep = (invoice: FormSubject, owed?: OwedDelivery): Promise<void> =>
  unsettled.keep(idOf(invoice), owed, undefined);

async function letGo(nfe: INFeLookup, login: string, doubts: Doubts): Promise<void> {
  await write<true>({
    key: nfe.I_ACESS_KEY,
    doubts,
    isOvertaken: { because: 'The ERP lets no goods leave twice' },
    async send(to) {
      answerOf(await to(ValidateNFeClient).validateNFe(nfe.ET_HEADER[0]?.DOCNUM ?? '', login));
      return true;
    },
    async find(_, from) {
      const now = answerOf(await from(ValidateNFeClient).consultNFeByCode(nfe.I_ACESS_KEY, login));
      if (!now?.ET_HEADER?.[0]) throw new Error('The ERP does not know the invoice any more');
      return now.ET_CHECK_SAIDA?.length ? true : undefined;
    },
  });
}

async function recordDelivery(nfe: INFeLookup, receiver: Receiver, login: string): Promise<void> {
  const [header] = nfe.ET_HEADER;
  if (!header) return;
  const invoice = {
    store: header.LOJA,
    accessKey: nfe.I_ACESS_KEY,
    numNF: header.NFENUM,
    series: header.SERIE,
    nfeClient: header.NOME_PARCEIRO,
    nfeDate: header.DT_DOCUMENTO,
    productsNfe: nfe.ET_ITENS,
  };
  const taker = { nameClient: tidyWords(receiver.name), cpfClient: receiver.document };
  await write({
    isOvertaken: { because: 'It is owed by the store whose goods have left' },
    find: { because: 'Nobody lists deliveries: the user is asked before it goes out again' },
    send: async (to) =>
      answerOf(await to(ValidateNFeClient).saveValidateNFe(invoice, taker, login), ONLY_SILENCE),
  });
}

/**
 * Lets the goods leave, once however often it is tried, and records who has taken them. From before the first call on
 * the delivery is owed: the invoice of goods that have left can't be answered any more.
 */
export async function registerExit(
  invoice: FormSubject,
  nfe: INFeLookup,
  receiver: Receiver,
  login: string,
): Promise<void> {
  const earlier = owedDelivery(invoice);
  if (!earlier?.hasLeft) {
    const doubts: Doubts = {
      get: () => owedDelivery(invoice) && { note: undefined },
      set: () => keep(invoice, receiver),
      // It stays owed until it is recorded.
      delete: () => undefined,
    };
    try {
      await letGo(nfe, login, doubts);
    } catch (error) {
      // After an earlier try the ERP may refuse what it has already.
      if (!earlier && !(error instanceof Unanswered)) await keep(invoice);
      throw error;
    }
  }
  const owed: OwedDelivery = { ...receiver, hasLeft: true };
  // Noted before the call: the app may end during it.
  await keep(invoice, { ...owed, isSent: true });
  try {
    await recordDelivery(nfe, receiver, login);
  } catch (error) {
    // A refusal tells nothing of an earlier try.
    if (!earlier?.isSent && !(error instanceof Unanswered)) await keep(invoice, owed);
    throw error;
  }
  await keep(invoice);
}
