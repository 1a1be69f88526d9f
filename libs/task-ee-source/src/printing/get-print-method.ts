import type { IStore } from '@mobile/ondra-br-common-components';

/** Stores of this format have mobile printers only. */
const SMALL_FORMAT = 7;

/** The banner that prints through Pricefy alone, but for its small stores. */
const PRICEFY_BANNER = 'Dorsavine';

/** On mobile printers, through the service Pricefy, or as the user chooses. */
export function getPrintMethod(store?: IStore): 'mobile' | 'pricefy' | 'either' {
  if (store?.format_id === SMALL_FORMAT) return 'mobile';
  return store?.erp === 'sap' && store.flag_flag !== PRICEFY_BANNER ? 'either' : 'pricefy';
}
