import { notify } from '../notify';

const NOT_FOUND = 'Produto não encontrado na origem.';

/** What a failed question for a product comes to. */
export const lookupFailure = (status: number): string =>
  status === 504
    ? 'Houve um problema ao consultar na origem. Tempo limite atingido, tente novamente mais tarde'
    : 'Houve um problema ao consultar na origem, tente novamente mais tarde';

/** Tells the user why a lookup gave no product. */
export function tellMiss(status: number, notFound = NOT_FOUND): void {
  if (status >= 400) notify('error', lookupFailure(status), { duration: 5 });
  else notify('warning', notFound);
}
