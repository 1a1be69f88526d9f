import { number2Currency } from '@mobile/ondra-br-common-components';
import { XAccordion, XBox, XCard, XText } from '@team_tovi/kelpa';
import { type ChangedPrice, changedPrices, type IPriceAudit } from '../price-audit';

/**
 * The old and new price of each kind that has changed. "Ver mais" is missing only if a single kind has. It may be
 * empty, since one kind (VORN35) has no price.
 */
export function PriceRows({ task }: { task: IPriceAudit }) {
  const [first, ...others] = changedPrices(task);
  return (
    <>
      {first && <LCMPriceRow {...first} />}
      {task.price_types?.length !== 1 && (
        <XAccordion closedTitle="Ver mais" openedTitle="Ver menos" defaultOpen>
          <XBox gap="m">
            {others.map((price) => (
              <LCMPriceRow key={price.label} {...price} />
            ))}
          </XBox>
        </XAccordion>
      )}
    </>
  );
}

const LCMPriceRow = ({ label, old, new: now }: ChangedPrice) => (
  <XCard border="solid">
    <XText weight="bold">{label}</XText>
    <XBox orientation="horizontal" horizontalAlign="between">
      <XText color="dim">Antigo: {number2Currency(old)}</XText>
      <XText>Novo: {number2Currency(now)}</XText>
    </XBox>
  </XCard>
);
