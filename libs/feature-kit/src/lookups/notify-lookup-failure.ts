import { NO_ANSWER } from '@mobile/platform';
import { notify } from '../notify';

/** What the user reads when a service could not be asked for a product. */
export const lookupFailure = (status: number): string =>
  status === NO_ANSWER
    ? 'Houve um problema ao consultar na origem. Tempo limite atingido, tente novamente mais tarde'
    : 'Houve um problema ao consultar na origem, tente novamente mais tarde';

interface MissWords {
  /** The service answered, and doesn't know the product. */
  unknown: string;
  /** An unexpected error ended the lookup. */
  broken: string;
  /** The user can do without the product. */
  isMinor?: boolean;
}

const WORDS: MissWords = {
  unknown: 'Produto não encontrado na origem.',
  broken: 'Erro ao procurar o produto na origem. Sistema indisponível.',
};

/**
 * Tells the user why a lookup gave no product.
 * @param status of the service's answer; `undefined` if an unexpected error ended the lookup
 */
export function notifyLookupFailure(status: number | undefined, words = WORDS): void {
  if (status === undefined) notify(words.isMinor ? 'warning' : 'error', words.broken);
  else if (status >= 400) notify('error', lookupFailure(status));
  else notify('warning', words.unknown);
}
