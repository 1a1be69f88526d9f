import { useGoBack, useLazyFetch, useRouteState } from '@mobile/feature-kit';
import { XBody, XBox, XDivider, XEmptyState, XHeader, XPage, XText } from '@team_tovi/kelpa';
import { Fragment, useEffect, useMemo, useState } from 'react';
import { useParams } from 'react-router-dom';
import { SALES_TAG } from '../components/header-tags';
import { formatDecimal, formatMoney } from '../figures/format-values';
import type { Measures, SalesInfo } from '../records';
import { useSales, useSession } from '../state/use-sales';
import { detailRows, hasFigures } from './detail-rows';
import { type ConsultedProduct, createMaterialClient } from './material-client';
import { NO_STORE, unitOf } from './product-address';
import { XHeaderProduct } from './XHeaderProduct';

/** What the list that leads here knows of the product. */
interface ProductRouteState {
  info?: SalesInfo;
  /** The product's figures of the current period. */
  indicators?: Measures;
  /** The names above the figures, such as "Quenby / Paraíba / B031 / ". */
  trail?: string;
}

/** One product: what it sold, and what its store's system says of it now. */
export function Detail() {
  const { store = '', measurement, sku = '', ean = '' } = useParams();
  const { info, indicators, trail } = useRouteState<ProductRouteState>() ?? {};
  const { loading: showsPlaceholders, _translate } = useSales();
  const { dates } = useSession().session.settings;
  const unit = unitOf(measurement);
  const product = useProductLookup({ store, sku, ean, unit, idIntegration: info?._idIntegration });
  const goBack = useGoBack();

  const { lastUpdate } = dates.lastUpdateTexts(info?._lastUpdate);
  const storeTags = store === NO_STORE ? [] : [{ type: 'text' as const, text: store }];
  const rows = detailRows(indicators, product, unit);

  return (
    <XPage>
      <XHeader
        skeleton={showsPlaceholders}
        subtitle={trail}
        tags={[...storeTags, SALES_TAG]}
        onBack={goBack}
      >
        <XHeaderProduct
          isHeader
          skeleton={showsPlaceholders}
          descriptionLineClamp={2}
          sku={product.sku ?? info?._sku ?? sku}
          ean={product.ean ?? info?._ean ?? ean}
          src={product.imageUrl ?? info?._urlImage}
          productDescription={product.longName ?? info?._materialName}
          unit={product.saleUnit}
          // The header leaves out a price of 0.
          stock={formatDecimal(Number(product.stockInventory ?? 0))}
          price={formatMoney(Number(product.priceCurrent ?? 0))}
        />
      </XHeader>
      <XBody>
        <XBox gap="m">
          {lastUpdate && (
            <XText fontSize={12} skeleton={showsPlaceholders}>
              {lastUpdate}
            </XText>
          )}
          {!hasFigures(indicators, product) && (
            <XEmptyState type="not-found" title="Não há dados" />
          )}
          {rows.map(({ key, suffix = '', value }, index) => (
            <Fragment key={key}>
              {index > 0 && <XDivider />}
              <XBox orientation="horizontal" horizontalAlign="between" gap="m">
                <XText
                  color="dim"
                  skeleton={showsPlaceholders}
                >{`${_translate(key)}${suffix}`}</XText>
                <XText weight="bold" skeleton={showsPlaceholders}>
                  {value}
                </XText>
              </XBox>
            </Fragment>
          ))}
        </XBox>
      </XBody>
    </XPage>
  );
}

interface LookupKey {
  store: string;
  sku: string;
  ean: string;
  unit?: string;
  idIntegration?: number;
}

/** The product as its store's system has it now, found by its SKU or else by its bar code. */
function useProductLookup({ store, sku, ean, unit, idIntegration }: LookupKey): ConsultedProduct {
  const { settings } = useSession().session;
  const { envs, setLoading } = useSales();
  const [product, setProduct] = useState<ConsultedProduct>({});
  const { materials } = settings;

  const client = useMemo(() => createMaterialClient(materials.consult), [materials]);
  const lookUp = useLazyFetch(async ({ isLatest, isBackground }, lookupKey: LookupKey) => {
    const params = { unit: lookupKey.unit, origin: materials.originOf(lookupKey.idIntegration) };
    /** Tells the user if it finds nothing. */
    const fetchBy = (type: 'sku' | 'ean') =>
      client.fetch(
        { store: lookupKey.store, envs, params, value: { type, value: lookupKey[type] } },
        { isSilent: isBackground },
      );
    if (!isBackground) setLoading(true);
    let found = lookupKey.sku ? await fetchBy('sku') : undefined;
    if (!found && lookupKey.ean && isLatest()) found = await fetchBy('ean');
    if (!isLatest()) return;
    if (found) setProduct(found);
    if (!isBackground) setLoading(false);
  });

  useEffect(() => {
    // Without a store the page shows what the list knew.
    if (!store || store === NO_STORE) return setLoading(false);
    void lookUp({ store, sku, ean, unit, idIntegration });
    return () => {
      // All pages share `loading`: a lookup that hangs must not fill the next one with placeholders.
      lookUp.cancel();
      setLoading(false);
    };
  }, [lookUp, setLoading, store, sku, ean, unit, idIntegration]);
  return product;
}
