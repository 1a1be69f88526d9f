import { NO_ANSWER } from '@mobile/platform';
import { notify } from '../notify';

/** What the user reads when a service could not be asked for a product. */
export const lookupFailureText = (status: number): string =>
  status === NO_ANSWER
    ? 'Houve um problema ao consultar na origem. Tempo limite atingido, tente novamente mais tarde'
    : 'Houve um problema ao consultar na origem, tente novamente mais tarde';

interface FailureTexts {
  /** The service answered, and doesn't know the product. */
  notFound: string;
  /** An unexpected error ended the lookup. */
  failed: string;
  /** Shows `failed` as a warning, not as an error: the user can do without the product. */
  isWarning?: boolean;
}

const DEFAULT_TEXTS: FailureTexts = {
  notFound: 'Produto não encontrado na origem.',
  failed: 'Erro ao procurar o produto na origem. Sistema indisponível.',
};

/** @param status of the service's answer; `undefined` if an unexpected error ended the lookup */
export function notifyLookupFailure(status: number | undefined, texts = DEFAULT_TEXTS): void {
  if (status === undefined) notify(texts.isWarning ? 'warning' : 'error', texts.failed);
  else if (status >= 400) notify('error', lookupFailureText(status));
  else notify('warning', texts.notFound);
}
