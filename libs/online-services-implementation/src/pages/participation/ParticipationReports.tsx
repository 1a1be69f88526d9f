import { LoadFailed, RestoreScroll } from '@mobile/feature-kit';
import {
  ActionBottom,
  countStepForward,
  MenuHorizontal,
  MenuRow,
  useStepBack,
} from '@mobile/sales-module';
import {
  XBody,
  XBox,
  XCardExpandProgress,
  XEmptyState,
  XHeader,
  XPage,
  XSkeleton,
} from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import { LastSale } from '../../components/LastSale';
import { PeriodChoice } from '../../components/PeriodChoice';
import { useStoreServices } from '../../components/use-store-services';
import { cardFigures, serviceCards } from '../../figures/shares';
import { useSales } from '../../use-sales';
import { productsAddress } from '../products/service-type';

/** A card for each service that the store has sold. It leads to the products that the service was sold with. */
export function ParticipationReports() {
  const { ids, initStateRouter, history } = useSales();
  const { rows, showsPlaceholders, isLoading, hasFailed, update } = useStoreServices({
    // The dashboard, which leads here, has just loaded them.
    refetchOnMount: false,
  });
  /** An index into `cardFigures`. */
  const [shownFigure, setShownFigure] = useState(0);
  const cards = useMemo(() => serviceCards(rows, shownFigure), [rows, shownFigure]);
  const goBack = useStepBack();

  function open(type: string) {
    void countStepForward();
    history.push(productsAddress(ids.store, type));
  }

  return (
    <XPage>
      <XHeader
        title="Vendas de serviços"
        tags={[{ type: 'text', text: String(initStateRouter.store ?? '') }]}
        skeleton={showsPlaceholders}
        onBack={goBack}
        sticky
      />
      <XBody>
        <XBox gap="m">
          {/* The chips are the same for every store, so they don't wait for its services (`isLoading`). */}
          <MenuRow skeletons={showsPlaceholders ? 6 : 0}>
            {cardFigures.map((label, figure) => (
              <MenuHorizontal
                key={label}
                label={label}
                selected={figure === shownFigure}
                onSelect={() => setShownFigure(figure)}
              />
            ))}
          </MenuRow>
          <LastSale rows={rows} isLoading={isLoading} />
          <PeriodChoice isLoading={isLoading} update={update} />
          {hasFailed && <LoadFailed onRetry={update} />}
          {!hasFailed && !isLoading && !cards.length && (
            <XEmptyState type="not-found" title="Não há informações" />
          )}
          {isLoading ? (
            <XSkeleton type="image" size="xl" width="xl" />
          ) : (
            cards.map(({ id, ...card }) => (
              <XCardExpandProgress key={id} {...card} arrowRight onClick={() => open(id)} />
            ))
          )}
          {!isLoading && cards.length > 0 && <RestoreScroll />}
        </XBox>
      </XBody>
      <ActionBottom update={update} />
    </XPage>
  );
}
