import { openOutside } from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { PageState } from '../page-state';

/** The portal's page for what was read or typed last; nothing without either. */
export function taxPortalAddress({
  key,
  dataForUrl,
}: Pick<PageState, 'key' | 'dataForUrl'>): string | undefined {
  const { notaForUrl, serieForUrl, cnpjForUrl } = dataForUrl;
  const query =
    key.length === 44
      ? { key }
      : notaForUrl && serieForUrl && cnpjForUrl
        ? { nota: notaForUrl, serie: serieForUrl, cnpj: cnpjForUrl }
        : undefined;
  if (!query) return undefined;
  const pairs = Object.entries(query).map(([name, it]) => `${name}=${encodeURIComponent(it)}`);
  return `${secrets.REACT_APP_URL_PORTAL_TRIBUTARIO}?${pairs.join('&')}`;
}

export function openTaxPortal(address?: string): void {
  if (address) void openOutside(address);
}
