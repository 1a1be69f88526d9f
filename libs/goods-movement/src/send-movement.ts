import { notify, type Reception, withOverlay, write } from '@mobile/feature-kit';
import { type IMovementLine, QidClient } from '@mobile/ondra-br-common-components';
import { firstRecord, NO_ANSWER } from '@mobile/platform';

/** After a try of which nobody has said what became of it. */
export const MAY_BE_THERE =
  'O ERP pode ter registrado a movimentação: confira antes de enviar outra vez.';

/** The ERP refuses with a text. One that merely speaks of an error may tell of a success. */
const isRefusal = (message: string) => /^\s*(erro|inválid)/i.test(message);

/** Sends a movement to the ERP and tells the user how it went. */
export async function sendMovement(lines: IMovementLine[]): Promise<Reception> {
  const { status, data, isUnsent } = await withOverlay('Enviando...', () =>
    write({
      isOvertaken: { because: 'A movement stands beside those of others' },
      find: { because: 'The ERP lists no movements' },
      send: (to) => to(QidClient).create({ params: { IT_MAT_MOV: lines } }),
    }),
  );
  const message = firstRecord(data?.ES_MENSAGEM)?.MENSAGEM;
  if (status < 400 && message && !isRefusal(message)) {
    notify('success', 'Movimentação enviada com sucesso');
    return 'created';
  }
  const failure = message || 'Erro ao enviar a movimentação';
  // A write-off that is sent a second time is one too many.
  if ((status === NO_ANSWER && !isUnsent) || (status < 400 && !message)) {
    notify('error', `${failure}. ${MAY_BE_THERE}`);
    return 'unknown';
  }
  notify('error', failure);
  return 'refused';
}
