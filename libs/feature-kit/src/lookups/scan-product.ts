import type { HandleFetchError, IProductCode } from '@mobile/ondra-br-common-components';
import type { Scanner } from './scan-request';

interface ProductScan<Found, Data> {
  /** The address that opens with the result. Without it the asking screen gets the result. */
  route?: string;
  /** The scanner takes the asking screen's place in the history. */
  replace?: boolean;
  /** Whether the code may be typed. */
  manual?: boolean;
  /** `handleError` ends the scan with a message, and the user tries again. */
  lookup(code: IProductCode, handleError: HandleFetchError): Promise<Found>;
  /** Makes what the next screen needs. Without it that screen gets what the lookup found. */
  toData?(found: Found, code: IProductCode): Data | Promise<Data>;
}

/** Asks for a product's code. The next screen finds the outcome as `data` of its scan result. */
export function scanProduct<Found, Data = Found>(
  { showScanner, handleError }: Scanner,
  { route, replace, manual = true, lookup, toData }: ProductScan<Found, Data>,
): void {
  showScanner({
    activeTypes: ['ean', 'sku'],
    typeToScan: 'ean',
    canManualInput: manual,
    routeToRedirectAfterRead: route,
    forceRouteReplace: replace,
    async handleScanResult(value, type) {
      const code: IProductCode = { type: type === 'ean' ? 'ean' : 'sku', value };
      const found = await lookup(code, handleError);
      return toData ? toData(found, code) : found;
    },
  });
}
