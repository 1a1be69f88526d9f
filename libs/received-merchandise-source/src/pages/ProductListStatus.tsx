import {
  rememberPage,
  useBackButton,
  useGoBack,
  useNavigation,
  VirtualList,
} from '@mobile/feature-kit';
import {
  XAlert,
  XBody,
  XBox,
  XButton,
  XCard,
  XFooter,
  XHeader,
  XPage,
  XSkeleton,
  XText,
} from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import { useReceivedMerchandiseContext } from '../contexts/ReceivedProvider';
import type { CountedItem, EntryRecord, UncountedItem } from '../count/counted-item';
import { divergenceBanners } from '../count/divergence-banners';
import { findItemOfRow } from '../invoice/find-item';
import { productKey } from '../invoice/joined-lines';
import { EModes } from '../routes';
import { _translate } from '../texts';

type Row = CountedItem | UncountedItem;

const keyOf = (row: Row) => productKey(row);

/** The sign on a card: "check" if the line fits or was recounted, "not-applicable" if it differs, "refuse" if uncounted. */
function statusProduct(row: Row): 'check' | 'not-applicable' | 'refuse' {
  if (differsFromInvoice(row)) return 'not-applicable';
  return 'uncounted' in row ? 'refuse' : 'check';
}

const differsFromInvoice = (row: Row) =>
  !('uncounted' in row) && (row.countIsLower || row.countIsHigher);

/**
 * How the count screen opens the product: by the pack if it was counted so, else by its number. `initRouter: false`:
 * nobody has scanned it.
 */
function entryOf(row: Row): EntryRecord {
  // `dun14` says that a pack was read, whose code is the product's `ean`.
  if ('dun14' in row && row.dun14) return { typeCode: 'dun14', code: row.ean, initRouter: false };
  return { typeCode: 'sku', code: String(row.sku), initRouter: false };
}

/** The status list: shows which lines are right, off or not counted, and offers a recount. */
export function ProductListStatus() {
  const { countedProducts, prodsNotCounted, items, tagStore, isSendingDecision, ...context } =
    useReceivedMerchandiseContext();
  const { setPass, consultOnSAP: fetchProductOf } = context;
  const { completeLastCountAttempt: finishRecount } = context;
  const [isOpening, setOpening] = useState(false);
  const loading = isSendingDecision || isOpening;
  const { push } = useNavigation();
  const goBack = useGoBack();

  const rows = useMemo(
    () => [...countedProducts, ...prodsNotCounted],
    [countedProducts, prodsNotCounted],
  );
  const banners = divergenceBanners(countedProducts, prodsNotCounted.length);

  /** Back to the count: the user goes on as before the recount, but has seen the status list. */
  function leave() {
    setPass('first again');
    goBack();
  }
  useBackButton(leave);

  async function recount(row: Row) {
    setPass('recount');
    setOpening(true);
    const isHere = rememberPage();
    const data = await fetchProductOf(findItemOfRow(items, row));
    setOpening(false);
    if (data && isHere())
      push(EModes.DashboardProduct, { data, entry: entryOf(row), isFromStatusList: true });
  }

  return (
    <XPage>
      <XHeader
        title={_translate('RECEIVING_MERCHANDISE')}
        tags={tagStore}
        sticky
        skeleton={loading}
        onBack={leave}
      />
      <XBody>
        <XBox gap="m">
          {loading && <XSkeleton type="image" width="xl" />}
          {!loading &&
            // Red for uncounted lines, yellow for wrong counts.
            banners.map((type) => (
              <XAlert
                key={type}
                type={type}
                icon="info-bold-filled"
                title={_translate('PHRASE_DISCREPANCY_COLLECTION_QUANTITIES')}
              />
            ))}
          <XText skeleton={loading}>{_translate('PHRASE_SELECT_ITEM_RECOUNT')}</XText>
          <VirtualList
            items={rows}
            keyOf={keyOf}
            estimatedHeight={64}
            gap={12}
            renderRow={(row) =>
              loading ? (
                <XSkeleton type="tag" size="xl" width="xl" />
              ) : (
                <RowCard row={row} recount={() => recount(row)} />
              )
            }
          />
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          text={_translate('CONCLUDE')}
          size="l"
          loading={loading}
          // A recounted line no longer differs, whatever the result. Uncounted lines get a reason next.
          disabled={countedProducts.some(differsFromInvoice)}
          onClick={finishRecount}
        />
      </XFooter>
    </XPage>
  );
}

function RowCard({ row, recount }: { row: Row; recount(): void }) {
  const state = statusProduct(row);
  const text = [row.sku, row.materialShortText].filter(Boolean).join(' - ');
  return state === 'check' ? (
    <XCard size="s" border="solid" description={text} state={state} />
  ) : (
    <XCard size="s" border="solid" title={text} state={state} onClick={recount} />
  );
}
