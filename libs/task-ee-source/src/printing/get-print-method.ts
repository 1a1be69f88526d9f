import { bannerOf } from '@mobile/feature-kit';
import type { IStore } from '@mobile/ondra-br-common-components';

/** Stores of this format have mobile printers only. */
const SMALL_FORMAT = 7;

/** How a store prints its labels: on mobile printers, through the service Pricefy, or as the user chooses. */
export function getPrintMethod(store?: IStore): 'mobile' | 'pricefy' | 'either' {
  if (store?.format_id === SMALL_FORMAT) return 'mobile';
  // Stores with SAP have both ways, except those of one banner.
  return store?.erp === 'sap' && bannerOf(store)?.logo !== 'dorsavine' ? 'either' : 'pricefy';
}
