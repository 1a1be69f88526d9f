import { LoadFailed, useGoBack, useRouteState } from '@mobile/feature-kit';
import {
  headerTags,
  type ISalesRecord,
  idOf,
  type Level,
  lastUpdateTexts,
  MenuHorizontal,
  MenuRow,
  rowsUserMaySee,
  type SalesInfo,
  type SalesScreen,
  SiblingTabs,
  useFreshSales,
  useLoadStatus,
  useSales,
  useScreen,
} from '@mobile/sales-module';
import {
  XBody,
  XBox,
  XCardExpandProgress,
  XEmptyState,
  XHeader,
  XPage,
  XSkeleton,
  XText,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { cardFigures, shareCards } from './shares';

export function ParticipationReports() {
  const screen = useScreen();
  return screen ? <OpenReport screen={screen} /> : null;
}

/** How the sales split over the sale types. */
function OpenReport({ screen }: { screen: SalesScreen }) {
  const { applicableFilters, filtersContext, tabs } = screen;
  const sales = useSales();
  const { filters, loading: showsPlaceholders, seeByLabels } = sales;
  // The dashboard, which leads here, has just loaded them.
  const figures = useFreshSales(screen.dataKey, { refetchOnMount: false });
  /** `menu`: the rows that the dashboard had chips for. */
  const routeState = useRouteState<{ menu?: ISalesRecord[] }>();
  const goBack = useGoBack();
  /** An index into `cardFigures`. */
  const [shownFigure, setShownFigure] = useState(0);

  // Products have no such page.
  const isSelected = (info: SalesInfo) => idOf(screen.level as Level, info) === tabs?.selectedId;
  // Kept, since a chip leads to an address without `menu`.
  const [siblings] = useState(
    () => routeState?.menu ?? rowsUserMaySee(figures.sales ?? [], screen, sales.currentSales),
  );
  // The chip that was chosen at first stays the first one: chips don't change places under the finger.
  const [firstId] = useState(tabs?.selectedId);

  const measure = filters[filtersContext].seeBy;
  const record = figures.sales?.find(({ info }) => isSelected(info));
  const cards = shareCards(record?.current.invoiceTypes, measure, shownFigure);
  const { lastUpdate } = lastUpdateTexts(record?.info._lastUpdate);
  const { status, refetch } = useLoadStatus(figures);
  const isLoading = showsPlaceholders || status === 'loading';

  return (
    <XPage>
      <XHeader
        title="Participação por tipo de venda"
        subtitle={`${sales.getCurrentBreadCrumbs()} ${seeByLabels[measure] ?? ''}`}
        tags={headerTags(applicableFilters.commercialMode)}
        skeleton={showsPlaceholders}
        onBack={goBack}
      >
        {tabs && siblings.length > 0 && (
          <SiblingTabs
            {...tabs}
            firstId={firstId}
            rows={siblings}
            skeletons={showsPlaceholders ? 6 : 0}
          />
        )}
      </XHeader>
      <XBody>
        <XBox gap="m">
          {lastUpdate &&
            (isLoading ? (
              <XSkeleton type="text" size="s" />
            ) : (
              <XText fontSize={12}>{lastUpdate}</XText>
            ))}
          <MenuRow>
            {cardFigures.map((label, figure) => (
              <MenuHorizontal
                key={label}
                label={label}
                selected={figure === shownFigure}
                onSelect={() => setShownFigure(figure)}
              />
            ))}
          </MenuRow>
          {status === 'failed' ? (
            <LoadFailed onRetry={refetch} />
          ) : (
            !cards.length &&
            status === 'loaded' && <XEmptyState type="not-found" title="Não há informações" />
          )}
          {cards.map((card) => (
            <XCardExpandProgress key={card.title} {...card} />
          ))}
        </XBox>
      </XBody>
    </XPage>
  );
}
