import type { IHttpResult, IMobilePrint } from '@mobile/ondra-br-common-components';
import { firstRecord, NO_ANSWER } from '@mobile/platform';

const UNKNOWN_PRODUCT = 'Material não encontrado para impressão!';

/**
 * Why a label isn't printed; `undefined` if it is. For an unknown product, too, the ERP answers with a good status, and
 * only the message's text tells.
 */
export function getPrintError({ status, data }: IHttpResult<IMobilePrint>): string | undefined {
  if (status === NO_ANSWER) {
    return 'Sem resposta da impressora. Verifique se a etiqueta saiu antes de tentar novamente.';
  }
  if (status >= 400) return 'Erro ao imprimir etiqueta móvel';
  const message = firstRecord(firstRecord(data?.IT_RETORNO)?.ZRETORNO)?.FELD1;
  if (!message) return 'ERP retornou erro na impressão móvel';
  return message === UNKNOWN_PRODUCT ? message : undefined;
}
