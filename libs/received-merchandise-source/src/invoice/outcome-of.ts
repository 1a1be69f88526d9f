import { NO_ANSWER, sentencesOf } from '@mobile/platform';
import { _translate } from '../texts';

/** What became of a decision on an invoice, in words for the user. */
export interface Outcome {
  isDone: boolean;
  text: string;
}

/** What the service writes when all is well. */
const FINISHED = 'success';
const REFUSED = ['Dados salvos.', 'Material lido. ZVNFPI'];
/** The ERP has taken the count in all the same. */
const UNAUTHORISED =
  'Error when perform RFC ZRFC_ZVNFPORTAL_SAVE: Falta autorização para esta operação com tipo de movimento 101';

/** The invoice may be decided by now; a search tells. */
const UNKNOWN: Outcome = {
  isDone: false,
  text: 'Não houve confirmação do serviço. A contagem está guardada: busque a nota novamente.',
};

const failure = (): Outcome => ({
  isDone: false,
  text: _translate('PHRASE_UNABLE_PROCESS_INVOICE'),
});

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
  const isUnexplained = !message || message.startsWith('Request failed');
  return isUnexplained ? failure() : { isDone: false, text: message };
}

/** @param answer what the service says in whatever form; an empty list after a failure */
export function outcomeOfRefusal(answer: unknown, isSilent: boolean): Outcome {
  const [sentence] = sentencesOf(answer);
  if (sentence && REFUSED.includes(sentence)) {
    return { isDone: true, text: _translate('INVOICE_SUCCESSFULLY_REJECTED') };
  }
  const hasFailed = Array.isArray(answer) && answer.length === 0;
  return isSilent || !(sentence || hasFailed) ? UNKNOWN : failure();
}
