import { notify, type SendOutcome, withOverlay, writeOnce } from '@mobile/feature-kit';
import { type IMovementLine, QidClient } from '@mobile/ondra-br-common-components';
import { firstRecord, NO_ANSWER } from '@mobile/platform';

/** For a movement that was sent without a clear answer. */
export const MAY_HAVE_ARRIVED_TEXT =
  'O ERP pode ter registrado a movimentação: confira antes de enviar outra vez.';

/** A refusal begins with one of these words. A text that has them further on may still tell of a success. */
const isRefusal = (message: string) => /^\s*(erro|inválid)/i.test(message);

/**
 * Sends a movement and tells the user how it went. Without a clear answer they have to check in the ERP before another
 * try: goods moved twice would be missing in the stock.
 */
export async function sendMovement(lines: IMovementLine[]): Promise<SendOutcome> {
  const { status, data, isUnsent } = await withOverlay('Enviando...', () =>
    writeOnce({ because: 'The ERP lists no movements' }, (writeTo) =>
      writeTo(QidClient).create({ params: { IT_MAT_MOV: lines } }),
    ),
  );
  const message = firstRecord(data?.ES_MENSAGEM)?.MENSAGEM;
  if (status < 400 && message && !isRefusal(message)) {
    notify('success', 'Movimentação enviada com sucesso');
    return 'created';
  }
  const failure = message || 'Erro ao enviar a movimentação';
  // A call that never left the phone (`isUnsent`) has moved nothing. Any other failure counts as a refusal.
  if ((status === NO_ANSWER && !isUnsent) || (status < 400 && !message)) {
    notify('error', `${failure}. ${MAY_HAVE_ARRIVED_TEXT}`);
    return 'unknown';
  }
  notify('error', failure);
  return 'refused';
}
