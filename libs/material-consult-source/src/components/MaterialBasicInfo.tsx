import { number2Currency } from '@mobile/ondra-br-common-components';
import { formatFigure, parseNumber } from '@mobile/platform';
import { receivedAmount, shortReceiptText } from '@mobile/task-kind';
import { XAlert, XBox, XCard, XDivider, XExpansionPanel } from '@team_tovi/kelpa';
import { useMaterialContext, useProductFacts } from '../contexts/material-context';
import { parseOrZero } from '../product/parse-or-zero';
import { differingTillPrice } from '../product/till-price';
import { MaterialDetailRow } from './MaterialDetailRow';
import { MaterialInfo } from './MaterialInfo';

const formatPrice = (text?: string) => number2Currency(parseNumber(text));
// `String`: the service may send a number.
const formatMargin = (text?: string) => (text ? `${String(text).replace('.', ',')} %` : '-');

/** The product's prices, then its brand and section. Managers also see its margins and its last delivery. */
export function MaterialBasicInfo({ isManager = false }: { isManager?: boolean }) {
  const product = useProductFacts();
  const otherTillPrice = differingTillPrice(product, useMaterialContext().tillPrice);
  return (
    <XBox gap="m">
      {otherTillPrice && <XAlert type="info" title={otherTillPrice.title} />}
      <XCard>
        {otherTillPrice && <MaterialDetailRow label="Preço PDV" value={otherTillPrice.price} />}
        <MaterialDetailRow label="Preço regular" value={formatPrice(product.priceRegular)} />
        <MaterialDetailRow label="Preço clube" value={formatPrice(product.clubPrice)} />
        <MaterialDetailRow label="Preço APD" value={formatPrice(product.priceStartingAt)} />
        <MaterialDetailRow
          label="Quantidade APD"
          value={formatFigure(product.quantityStartingAt ?? 0)}
        />
        {isManager && (
          <>
            <MaterialDetailRow label="PMZ" value={formatPrice(product.pricePmz)} />
            <MaterialDetailRow label="Margem vigente" value={formatMargin(product.marginCurrent)} />
            <MaterialDetailRow label="Margem regular" value={formatMargin(product.marginRegular)} />
          </>
        )}
        <XExpansionPanel closedTitle="Ver mais" openedTitle="Ver menos">
          {isManager && (
            <MaterialDetailRow
              label="DDE"
              value={Math.trunc(parseOrZero(product.stockDaysCurrent))}
            />
          )}
          <MaterialInfo />
          {isManager && <LastReceipt />}
        </XExpansionPanel>
      </XCard>
    </XBox>
  );
}

function LastReceipt() {
  const product = useProductFacts();
  const received = product.invoiceEntryDate && shortReceiptText(product);
  if (!received) return null;
  return (
    <>
      <XDivider />
      <MaterialDetailRow label="Última recepção" value={received} />
      <MaterialDetailRow label="Quantidade recebida" value={receivedAmount(product)} />
    </>
  );
}
