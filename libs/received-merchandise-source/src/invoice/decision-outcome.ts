import { extractMessages, NO_ANSWER } from '@mobile/platform';
import { _translate } from '../texts';

/** What became of a decision on an invoice. */
export interface Outcome {
  isDone: boolean;
  text: string;
  /** Of the notice, in seconds, if the user has to act on it. */
  duration?: number;
}

/** The service's answers to a success. */
const FINISHED = 'success';
const REFUSED = ['Dados salvos.', 'Material lido. ZVNFPI'];
/** Reads like a failure, but the ERP has taken the count in. */
const UNAUTHORISED =
  'Error when perform RFC ZRFC_ZVNFPORTAL_SAVE: Falta autorização para esta operação com tipo de movimento 101';

/** Nobody answered: a new search tells the user whether the invoice is decided. */
const UNKNOWN: Outcome = {
  isDone: false,
  text: 'Não houve confirmação do serviço. A contagem está guardada: busque a nota novamente.',
  duration: 15,
};

const failure = (): Outcome => ({
  isDone: false,
  text: _translate('PHRASE_UNABLE_PROCESS_INVOICE'),
});

/** For an invoice that was to be taken in. */
export function outcomeOfFinish({
  message = '',
  status,
}: {
  message?: string;
  status: number;
}): Outcome {
  if (message === FINISHED) {
    return { isDone: true, text: _translate('PHRASE_INVOICE_BEEN_SENT_PROCESSING') };
  }
  if (message.includes(UNAUTHORISED)) return { isDone: true, text: _translate('SENDED_TO_SAP') };
  if (status === NO_ANSWER) return UNKNOWN;
  // "Request failed" is what our own client says where the service gives no reason.
  const isUnexplained = !message || message.startsWith('Request failed');
  return isUnexplained ? failure() : { isDone: false, text: message };
}

/**
 * @param answer what the service said: a text, an object or a list of them; an empty list after a failure. Any other
 *   answer without a sentence tells nothing. No status comes with it
 */
export function outcomeOfRefusal(answer: unknown, hasNoAnswer: boolean): Outcome {
  const [sentence] = extractMessages(answer);
  if (sentence && REFUSED.includes(sentence)) {
    return { isDone: true, text: _translate('INVOICE_SUCCESSFULLY_REJECTED') };
  }
  const hasFailed = Array.isArray(answer) && answer.length === 0;
  return hasNoAnswer || !(sentence || hasFailed) ? UNKNOWN : failure();
}
