import {
  type FormSubject,
  type PendingWrites,
  pendingWork,
  UnknownOutcomeError,
  unwrap,
  write,
  writeOnce,
} from '@mobile/feature-kit';
import { type INFeLookup, ValidateNFeClient } from '@mobile/ondra-br-common-components';

/**
 * Registers that the goods of an invoice leave the store. It takes two calls, and the app may end or lose the line at
 * any moment, so what is still to be done (`PendingDelivery`) is noted on the device:
 *
 * 1. `registerGoodsExit` tells the ERP that the goods leave. The ERP accepts that once.
 * 2. `recordDelivery` records who has taken them. The ERP can't say whether it has that record.
 *
 * A later try goes on where the last one stopped, even with another user on the same phone. The receiver is typed anew:
 * no customer's name or document stays on the device.
 */

/** Who takes the goods along. */
export interface Receiver {
  name: string;
  /** CPF or CNPJ, digits only. */
  document: string;
}

/**
 * A receiver is still to be recorded. Lies on the device for days, also for the next user who opens the invoice.
 */
export interface PendingDelivery {
  /** Step 1 is done. Absent while that isn't known. */
  hasLeft?: true;
  /** Step 2 was tried and got no clear answer: the receiver may be recorded already. */
  isSent?: true;
}

const deliveryId = (invoice: FormSubject) => ({ ...invoice, form: 'delivery' });

export const findPendingDelivery = (invoice: FormSubject): PendingDelivery | undefined =>
  pendingWork.find(deliveryId(invoice)) as PendingDelivery | undefined;

const savePendingDelivery = (invoice: FormSubject, delivery: PendingDelivery): Promise<void> =>
  pendingWork.save(deliveryId(invoice), delivery);

const removePendingDelivery = (invoice: FormSubject): Promise<void> =>
  pendingWork.remove(deliveryId(invoice));

/** Step 1: tells the ERP that the goods leave. After a lost answer it looks whether the ERP has the exit. */
async function registerGoodsExit(
  nfe: INFeLookup,
  login: string,
  pendingWrites: PendingWrites,
): Promise<void> {
  await write<true>({
    retryKey: nfe.I_ACESS_KEY,
    pendingWrites,
    hasConflict: { skippedBecause: 'The ERP lets no goods leave twice' },
    async send(writeTo) {
      unwrap(await writeTo(ValidateNFeClient).validateNFe(nfe.ET_HEADER[0]?.DOCNUM ?? '', login));
      return true;
    },
    async findSent(_, readFrom) {
      const now = unwrap(
        await readFrom(ValidateNFeClient).consultNFeByCode(nfe.I_ACESS_KEY, login),
      );
      if (!now?.ET_HEADER?.[0]) throw new Error('The ERP does not know the invoice any more');
      return now.ET_CHECK_SAIDA?.length ? true : undefined;
    },
  });
}

/** Step 2: records who has taken the goods along. */
async function recordDelivery(nfe: INFeLookup, receiver: Receiver, login: string): Promise<void> {
  const [header] = nfe.ET_HEADER;
  if (!header) return; // never happens: the page asks for no exit then
  const invoice = {
    store: header.LOJA,
    accessKey: nfe.I_ACESS_KEY,
    numNF: header.NFENUM,
    series: header.SERIE,
    nfeClient: header.NOME_PARCEIRO,
    nfeDate: header.DT_DOCUMENTO,
    productsNfe: nfe.ET_ITENS,
  };
  const taker = { nameClient: receiver.name, cpfClient: receiver.document };
  await writeOnce(
    { because: 'No service lists deliveries: the user is asked before the next try' },
    async (writeTo) =>
      // Nobody could clear up later what a failure of the service itself has left, so it counts as a refusal.
      unwrap(await writeTo(ValidateNFeClient).saveValidateNFe(invoice, taker, login), {
        serverErrorMeans: 'refused',
      }),
  );
}

/** Runs both steps, or only the one that an earlier try has left. Raises when one fails. */
export async function registerExit(
  invoice: FormSubject,
  nfe: INFeLookup,
  receiver: Receiver,
  login: string,
): Promise<void> {
  const earlier = findPendingDelivery(invoice);
  if (!earlier?.hasLeft) {
    // A pending delivery tells `write` that the goods may have left already. Then `write` first asks the ERP for an exit.
    // `findSent` reads nothing of the note, so it is empty. `write` calls `set` before it sends.
    const pendingWrites: PendingWrites = {
      get: () => findPendingDelivery(invoice) && { note: undefined },
      set: () => savePendingDelivery(invoice, {}),
      // The goods have left, but the note stays until their receiver is recorded.
      delete: () => undefined,
    };
    try {
      await registerGoodsExit(nfe, login, pendingWrites);
    } catch (error) {
      // A refusal of the first try is clear: nothing is pending. After an earlier try, the ERP may refuse because it has
      // the exit already.
      if (!earlier && !(error instanceof UnknownOutcomeError)) await removePendingDelivery(invoice);
      throw error;
    }
  }
  // Noted before the call: the app may end during it.
  await savePendingDelivery(invoice, { hasLeft: true, isSent: true });
  try {
    await recordDelivery(nfe, receiver, login);
  } catch (error) {
    // A refusal is clear for this try only. An earlier one may still have been recorded.
    if (!earlier?.isSent && !(error instanceof UnknownOutcomeError))
      await savePendingDelivery(invoice, { hasLeft: true });
    throw error;
  }
  await removePendingDelivery(invoice);
}
