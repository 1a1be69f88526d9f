import { openInBrowser } from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { PageState } from '../page-store';

type Gathered = Pick<PageState, 'key' | 'dataForUrl' | 'listNF'>;

type Query = Record<string, string>;

const isComplete = (query: Query): boolean => Object.values(query).every(Boolean);

/**
 * By what the portal finds the truck: the access key that was read last, or the invoice that was typed last. After a
 * restart of the app neither may be there. Then one of the chosen invoices will do.
 */
function queryFor({ key, dataForUrl: lastTyped, listNF }: Gathered): Query | undefined {
  if (key) return { key };
  const { notaForUrl: nota, serieForUrl: serie, cnpjForUrl: cnpj } = lastTyped;
  const listed = listNF
    .filter(({ checked }) => checked)
    .map(({ nu_notafiscal, nu_serie, nu_cnpjfornecedor }) => ({
      nota: String(nu_notafiscal ?? ''),
      serie: String(nu_serie ?? ''),
      cnpj: String(nu_cnpjfornecedor ?? ''),
    }));
  return [{ nota, serie, cnpj }, ...listed].find(isComplete);
}

/** Undefined if no invoice is known well enough. */
export function taxPortalAddress(gathered: Gathered): string | undefined {
  const query = queryFor(gathered);
  if (!query) return undefined;
  const pairs = Object.entries(query).map(
    ([name, value]) => `${name}=${encodeURIComponent(value)}`,
  );
  return `${secrets.REACT_APP_URL_PORTAL_TRIBUTARIO}?${pairs.join('&')}`;
}

export function openTaxPortal(address?: string): void {
  if (address) void openInBrowser(address);
}
