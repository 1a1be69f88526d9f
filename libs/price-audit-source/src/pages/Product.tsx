import {
  type IScanResult,
  useGoBack,
  useGoBackIfMissing,
  useRouteState,
} from '@mobile/feature-kit';
import materialConsult, {
  differingTillPrice,
  type RaisableKind,
  useFreshProduct,
} from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import {
  capitalize,
  HeaderProduct,
  type IAuditedItem,
  type IDizezuvuPrice,
  type IProduct,
  number2Currency,
} from '@mobile/ondra-br-common-components';
import { formatDay, formatFigure, formatQuantity, parseNumber } from '@mobile/platform';
import { FigureCards, isOnPromotion, textTags } from '@mobile/task-kind';
import { XAlert, XBody, XBox, XPage } from '@team_tovi/kelpa';
import { useState } from 'react';
import { erpPrice } from '../audited-prices';
import { LOOKUP_PARAMS } from '../lookup-params';
import { markTaskRaised } from '../mark-task-raised';

const { ConfirmTask, DetailRow, TaskButtons } = materialConsult;

const formatPrice = (price?: string | number | null) =>
  price ? number2Currency(parseNumber(price)) : '-';

/** What the scanner or the list hands over. */
interface RouteData {
  product: IProduct;
  dizezuvu?: IDizezuvuPrice;
  audited?: IAuditedItem;
}

/** An audited product with its prices, and the tasks that can be raised for it. */
export function Product() {
  const opened = useRouteState<IScanResult<RouteData>>()?.data;
  useGoBackIfMissing(opened?.product);
  return opened?.product ? <ShelfProduct opened={opened} /> : null;
}

function ShelfProduct({ opened }: { opened: RouteData }) {
  const { store } = useProfile();
  const { product = opened.product, dizezuvu } = useFreshProduct(opened, LOOKUP_PARAMS) ?? opened;
  const [validity, setValidity] = useState<Date>();
  const [kindToConfirm, setKindToConfirm] = useState<RaisableKind>();
  const { audited } = opened;
  return (
    <XPage>
      <HeaderProduct
        src={product.imageUrl}
        ean={product.ean}
        sku={product.sku}
        curve={product.curve}
        productDescription={capitalize(product.longName)}
        descriptionLineClamp={2}
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id, 'Auditoria de Preço')}
      >
        <FigureCards
          figures={[
            {
              label: `Preço x ${product.basicUnit ?? ''}`,
              value: number2Currency(erpPrice(product)),
            },
            {
              label: 'Estoque',
              value: formatQuantity(product.stockInventory, {
                weightVariable: product.weightVariable,
                unit: product.saleUnit,
              }),
            },
          ]}
        />
      </HeaderProduct>
      <XBody>
        <XBox gap="m">
          <Prices product={product} dizezuvu={dizezuvu} />
          <TaskButtons
            product={product}
            dizezuvu={dizezuvu}
            validity={validity}
            setValidity={setValidity}
            setConfirmTaskModal={setKindToConfirm}
            originPage="ADP"
            autoSelectLabel // the product decides on its label model
            showMobile // mobile printing
          />
        </XBox>
      </XBody>
      {kindToConfirm && (
        <ConfirmTask
          kind={kindToConfirm}
          task={{
            product,
            dizezuvu,
            validity,
            store: store?.Loja,
            origin: 'ADP',
            // The label names offers that are switched off, as the audit has compared the price with them.
            withInactiveOffers: true,
            lookupParams: LOOKUP_PARAMS,
          }}
          onClose={() => setKindToConfirm(undefined)}
          onRaised={(_, { raised }) => {
            if (audited && raised === 'created') return markTaskRaised(audited, kindToConfirm);
          }}
        />
      )}
    </XPage>
  );
}

interface PricesProps {
  product: IProduct;
  /** What the tills charge. */
  dizezuvu?: IDizezuvuPrice;
}

function Prices({ product, dizezuvu }: PricesProps) {
  const otherTillPrice = differingTillPrice(product, { dizezuvu });
  return (
    <>
      {otherTillPrice && (
        <>
          <XAlert type="info" title={otherTillPrice.title} />
          <DetailRow label="Preço PDV" value={otherTillPrice.price} />
        </>
      )}
      {isOnPromotion(product) && (
        <DetailRow label="Promoção até" value={formatDay(product.promotionEndDate)} />
      )}
      <DetailRow label="Preço regular" value={formatPrice(product.priceRegular)} />
      <DetailRow label="Preço clube" value={formatPrice(product.clubPrice)} />
      <DetailRow label="Preço APD" value={formatPrice(product.priceStartingAt)} />
      <DetailRow label="Quantidade APD" value={formatFigure(product.quantityStartingAt ?? 0)} />
    </>
  );
}
