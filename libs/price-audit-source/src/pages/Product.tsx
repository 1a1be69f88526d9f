import {
  type IScanResult,
  LoadFailed,
  useGoBack,
  useGoBackWithout,
  useRouteState,
} from '@mobile/feature-kit';
import materialConsult, {
  type RaisableKind,
  type TillPrice,
  tillNotice,
} from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import {
  capitalize,
  HeaderProduct,
  type IProduct,
  number2Currency,
} from '@mobile/ondra-br-common-components';
import { dayText, figureText, quantityText, readNumber } from '@mobile/platform';
import { FigureCards, isOnPromotion, textTags } from '@mobile/task-kind';
import { XAlert, XBody, XBox, XPage } from '@team_tovi/kelpa';
import { useState } from 'react';
import { erpPrice } from '../divergence';
import { markRaised } from '../mark-raised';
import { type Audited, useShelfProduct } from '../use-shelf-product';

const { ConfirmTask, DetailRow, TaskButtons } = materialConsult;

const money = (price?: string | number | null) =>
  price ? number2Currency(readNumber(price)) : '-';

/** An audited product with its prices, and the tasks that the user can raise for it. */
export function Product() {
  const opened = useRouteState<IScanResult<Audited>>()?.data;
  const hasSubject = Boolean(opened?.product || opened?.audited);
  useGoBackWithout(hasSubject);
  return opened && hasSubject ? <ShelfProduct opened={opened} /> : null;
}

/** @param opened what the scanner or the list has handed over */
function ShelfProduct({ opened }: { opened: Audited }) {
  const { store } = useProfile();
  const { product, tillPrice, hasFailed, load } = useShelfProduct(opened);
  const { dizezuvu } = tillPrice;
  const [validity, setValidity] = useState<Date>();
  const [kind, setKind] = useState<RaisableKind>();
  const { audited } = opened;
  const listed = audited?.product;
  return (
    <XPage>
      <HeaderProduct
        src={product?.imageUrl ?? listed?.URLIMAGEM}
        ean={product?.ean ?? listed?.EAN11}
        sku={product?.sku ?? readNumber(listed?.MATNR)}
        curve={product?.curve}
        productDescription={capitalize(product?.longName ?? listed?.MAKTX)}
        descriptionLineClamp={2}
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id, 'Auditoria de Preço')}
      >
        <FigureCards
          isLoading={!product && !hasFailed}
          figures={[
            {
              label: product ? `Preço x ${product.basicUnit ?? ''}` : 'Preço',
              value: product ? number2Currency(erpPrice(product)) : '-',
            },
            {
              label: 'Estoque',
              value: quantityText(product?.stockInventory, {
                weightVariable: product?.weightVariable,
                unit: product?.saleUnit,
              }),
            },
          ]}
        />
      </HeaderProduct>
      <XBody skeleton={!product && !hasFailed} isFull={hasFailed}>
        {hasFailed && <LoadFailed load={load} />}
        {product && (
          <XBox gap="m">
            <Prices product={product} tillPrice={tillPrice} />
            <TaskButtons
              product={product}
              dizezuvu={dizezuvu}
              validity={validity}
              setValidity={setValidity}
              setConfirmTaskModal={setKind}
              originPage="ADP"
              autoSelectLabel
              showMobile
            />
          </XBox>
        )}
      </XBody>
      {product && kind && (
        <ConfirmTask
          kind={kind}
          order={{
            product,
            dizezuvu,
            validity,
            store: store?.Loja,
            origin: 'ADP',
            withAnyOffer: true,
          }}
          onClose={() => setKind(undefined)}
          onRaised={(_, { raised }) => {
            if (audited && raised === 'created') return markRaised(audited, kind);
          }}
        />
      )}
    </XPage>
  );
}

interface PricesProps {
  product: IProduct;
  tillPrice: TillPrice;
}

function Prices({ product, tillPrice }: PricesProps) {
  const notice = tillNotice(product, tillPrice);
  return (
    <>
      {notice && (
        <>
          <XAlert type="info" title={notice.title} />
          <DetailRow label="Preço PDV" value={notice.price} />
        </>
      )}
      {isOnPromotion(product) && (
        <DetailRow label="Promoção até" value={dayText(product.promotionEndDate)} />
      )}
      <DetailRow label="Preço regular" value={money(product.priceRegular)} />
      <DetailRow label="Preço clube" value={money(product.clubPrice)} />
      <DetailRow label="Preço APD" value={money(product.priceStartingAt)} />
      <DetailRow label="Quantidade APD" value={figureText(product.quantityStartingAt ?? 0)} />
    </>
  );
}
