import { LoadFailed } from '@mobile/feature-kit';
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
import { serviceCards, viewLabels } from '../../figures/shares';
import { useSales } from '../../use-sales';
import { productsAddress } from '../products/service-type';

/** A card for each service, with its share of all services that the store has sold. A card leads to the products of its service. */
export function ParticipationReports() {
  const { ids, initStateRouter, history } = useSales();
  const { rows, showsPlaceholders, isLoading, hasFailed, update } = useStoreServices({
    // The dashboard, which leads here, has just loaded them.
    refetchOnMount: false,
  });
  const [shownView, setShownView] = useState(0);
  const cards = useMemo(() => serviceCards(rows, shownView), [rows, shownView]);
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
      />
      <XBody>
        <XBox gap="m">
          <MenuRow skeletons={showsPlaceholders ? 6 : 0}>
            {viewLabels.map((label, view) => (
              <MenuHorizontal
                key={label}
                label={label}
                selected={view === shownView}
                onSelect={() => setShownView(view)}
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
        </XBox>
      </XBody>
      <ActionBottom update={update} />
    </XPage>
  );
}
