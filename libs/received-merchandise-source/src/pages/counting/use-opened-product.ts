import { type IScanResult, useNavigation, useRouteState } from '@mobile/feature-kit';
import { useEffect, useEffectEvent, useState } from 'react';
import { useReceivedMerchandiseContext } from '../../contexts/ReceivedProvider';
import type { FoundProduct } from '../../contexts/use-products';
import { type CountedItem, type EntryRecord, skuOf } from '../../count/counted-item';
import { entryTypeOf, objectionToEntryType } from '../../count/entry-type';
import { storedEntry, storedScan } from '../../invoice/stored-invoice';
import { keepOnDevice } from '../../list/keep-on-device';
import { openNotice } from '../../open-notice';
import { EModes } from '../../routes';

/** What the page before hands over: the scanner its result, the status list also an `entry`. */
interface RouteState extends Partial<IScanResult<FoundProduct>> {
  entry?: EntryRecord;
  /** The page before this one is the status list. */
  isFromStatusList?: boolean;
}

/** The product (`SAP`), its line of the invoice (`NF`), and how it was opened. */
export interface OpenedProduct extends FoundProduct {
  entry: EntryRecord;
  isFromStatusList: boolean;
}

/**
 * Whether the product is counted by the piece or by the pack, or that its earlier count was begun the other way. Every
 * scan decides anew: `initRouter: true` says that there was one.
 */
function judgeEntry(
  { value = '', entry }: RouteState,
  { SAP }: FoundProduct,
  counted: CountedItem[],
) {
  if (entry) return { entry };
  const typeCode = entryTypeOf(value, SAP);
  const previous = counted.find((record) => skuOf(record) === Number(SAP.sku));
  return {
    entry: { code: value, typeCode, initRouter: true },
    objection: objectionToEntryType(typeCode, previous),
  };
}

/**
 * The product to count: handed over by the scanner or the status list, or found again after a restart. Without one the
 * page leads to the counted list, or back.
 */
export function useOpenedProduct(): OpenedProduct | undefined {
  const { countedProducts, restoreProduct, setPass } = useReceivedMerchandiseContext();
  const routeState = useRouteState<RouteState>();
  const { replace, back } = useNavigation();
  const found = routeState?.data;
  const [judged] = useState(() => found && judgeEntry(routeState, found, countedProducts));
  const isOpen = judged !== undefined && !judged.objection;

  async function restoreAfterRestart() {
    const entry = await storedEntry.read();
    // Only the status list opens a product without a scan, always for a recount.
    if (entry.initRouter === false) setPass('recount');
    // The last scan is second best: it may be of another product, if the user has come back to this one.
    const code = entry.code ?? (await storedScan.read());
    const data = entry.typeCode && code ? await restoreProduct(code) : undefined;
    // Begins the page anew, now with a product.
    if (data) replace(EModes.DashboardProduct, { data, entry });
    else leave();
  }

  /** One step back may be the last product's form: the user would type the scanned one's quantity there. */
  function leave() {
    if (countedProducts.length > 0) replace(EModes.InventoryListing);
    else void back();
  }

  const handleOpen = useEffectEvent(() => {
    if (isOpen) return void keepOnDevice(storedEntry.write(judged.entry));
    if (!routeState) return void restoreAfterRestart();
    if (!judged?.objection) return leave();
    openNotice('error', judged.objection);
    replace(EModes.InventoryListing);
  });
  useEffect(() => handleOpen(), []);

  if (!found || !isOpen) return undefined;
  return { ...found, entry: judged.entry, isFromStatusList: routeState.isFromStatusList === true };
}
