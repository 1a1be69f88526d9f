import { bannerOf } from '@mobile/feature-kit';
import type { IStore } from '@mobile/ondra-br-common-components';

/** Stores of this format have mobile printers only. */
const SMALL_FORMAT = 7;

/** The banner (by its logo's name) that prints through Pricefy alone, but for its small stores. */
const PRICEFY_BANNER = 'dorsavine';

/** On mobile printers, through the service Pricefy, or as the user chooses. */
export function getPrintMethod(store?: IStore): 'mobile' | 'pricefy' | 'either' {
  if (store?.format_id === SMALL_FORMAT) return 'mobile';
  const isOfPricefyBanner = bannerOf(store)?.logo === PRICEFY_BANNER;
  return store?.erp === 'sap' && !isOfPricefyBanner ? 'either' : 'pricefy';
}
