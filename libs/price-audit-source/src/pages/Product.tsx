import { type IScanResult, useGoBack, useRouteState } from '@mobile/feature-kit';
import materialConsult, {
  differingTillPrice,
  type IProductFound,
  type RaisableKind,
} from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import {
  AuditPriceClient,
  capitalize,
  HeaderProduct,
  type IAuditedItem,
  number2Currency,
} from '@mobile/ondra-br-common-components';
import { clock, dayText, quantityText, readNumber } from '@mobile/platform';
import { FigureCards, isOnPromotion, textTags } from '@mobile/task-kind';
import { XAlert, XBody, XBox, XPage } from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';
import { erpPrice } from '../divergence';

const { ConfirmTask, DetailRow, TaskButtons } = materialConsult;

interface Audited extends IProductFound {
  audited?: IAuditedItem;
}

const FLAGS = { rg: 'TASK_RG', ee: 'TASK_EE', av: 'TASK_AV' } as const;

const money = (price?: string | number | null) =>
  price ? number2Currency(readNumber(price)) : '-';

/** A product of the shelf with the prices that it should have, and what can be asked for it. */
export function Product() {
  const { store } = useProfile();
  const found = useRouteState<IScanResult<Audited>>()?.data;
  const goBack = useGoBack();
  const [validity, setValidity] = useState<Date>();
  const [kind, setKind] = useState<RaisableKind>();
  const isMissing = !found?.product;
  useEffect(() => {
    if (isMissing) goBack();
  }, [isMissing, goBack]);
  if (!found?.product) return null;

  const { product, dizezuvu, audited } = found;
  const tillPrice = differingTillPrice(product, dizezuvu);
  const mark = async (kind: RaisableKind) => {
    if (!audited?._id || kind === 'ae') return;
    const UPDATE_AT = clock.now().toISOString();
    await AuditPriceClient.update(audited._id, { [FLAGS[kind]]: true, UPDATE_AT });
  };
  return (
    <XPage>
      <HeaderProduct
        src={product.imageUrl}
        ean={product.ean}
        sku={product.sku}
        curve={product.curve}
        productDescription={capitalize(product.longName)}
        descriptionLineClamp={2}
        onBack={goBack}
        tags={textTags(store?.Loja.id, 'Auditoria de Preço')}
      >
        <FigureCards
          isStacked
          figures={[
            {
              label: `Preço x ${product.basicUnit ?? ''}`,
              value: number2Currency(erpPrice(product)),
            },
            {
              label: 'Estoque',
              value: quantityText(product.stockInventory, {
                weightVariable: product.weightVariable,
                unit: product.saleUnit,
              }),
            },
          ]}
        />
      </HeaderProduct>
      <XBody>
        <XBox gap="m">
          {tillPrice !== undefined && (
            <>
              <XAlert type="info" title="O preço ERP é diferente do preço PDV." />
              <DetailRow label="Preço PDV" value={number2Currency(tillPrice)} />
            </>
          )}
          {isOnPromotion(product) && (
            <DetailRow label="Promoção até" value={dayText(product.promotionEndDate)} />
          )}
          <DetailRow label="Preço regular" value={money(product.priceRegular)} />
          <DetailRow label="Preço clube" value={money(product.clubPrice)} />
          <DetailRow label="Preço APD" value={money(product.priceStartingAt)} />
          <DetailRow label="Quantidade APD" value={product.quantityStartingAt ?? 0} />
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
      </XBody>
      {kind && (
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
          onRaised={mark}
        />
      )}
    </XPage>
  );
}
