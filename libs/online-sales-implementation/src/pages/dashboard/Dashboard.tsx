import { LoadFailed, RestoreScroll } from '@mobile/feature-kit';
import {
  ActionBottom,
  contexts,
  countStepForward,
  hasFilters,
  headerTags,
  idOf,
  type Level,
  labelOf,
  PeriodCard,
  pathTo,
  resolveScreen,
  rowsUserMaySee,
  SalesModal,
  type SalesScreen,
  SiblingTabs,
  STORE_CHOICE,
  useFreshSales,
  useLoadStatus,
  useOpenFilter,
  useSales,
  useScreen,
  useStepBack,
} from '@mobile/sales-module';
import { XBody, XBox, XHeader, XPage, XPullToRefresh } from '@team_tovi/kelpa';
import { path as root } from '../../path';
import { Figures } from './Figures';

export function Dashboard() {
  const screen = useScreen();
  return screen ? <OpenDashboard screen={screen} /> : null;
}

/** One banner, region, store, sector or section: its measures, its goal and its sale types. */
function OpenDashboard({ screen }: { screen: SalesScreen }) {
  const { ctx, applicableFilters, filtersContext, tabs } = screen;
  const sales = useSales();
  const { filters, loading: showsPlaceholders, seeByLabels, history, address } = sales;
  const figures = useFreshSales(screen.dataKey);
  const openFilter = useOpenFilter(screen);
  const goBack = useStepBack();

  // Products have no dashboard.
  const level = screen.level as Level;
  const measure = filters[filtersContext].seeBy;
  const record = figures.sales?.find(({ info }) => idOf(level, info) === tabs?.selectedId);
  const { status, refetch } = useLoadStatus(figures);
  const isLoading = showsPlaceholders || status === 'loading';
  const siblings = rowsUserMaySee(figures.sales ?? [], screen, sales.currentSales);

  /** Leads one level down, say from a region to its stores, with the tapped measure. */
  function openNext(tappedMeasure: number) {
    // Products have a page of their own, at their section's context. All else is a list.
    const isSection = level === 'section';
    const next = isSection ? ctx : (contexts[ctx].child ?? ctx);
    const page = isSection ? 'products' : 'list';
    const nextScreen = resolveScreen({ ...address, page, ctx: next }, filters.all);
    const { filtersContext: key } = nextScreen;
    sales.setFilters((before) => ({ ...before, [key]: { ...before[key], seeBy: tappedMeasure } }));
    void countStepForward();
    history.push(`${root}/${pathTo(page, next, address.idsSegment)}`);
  }

  const openSaleTypeShares = () =>
    history.push(`${root}/${pathTo('participation', ctx, address.idsSegment)}`, { menu: siblings });

  return (
    <XPage>
      <XHeader
        sticky
        title={record && labelOf(level, record.info)}
        subtitle={`${sales.getCurrentBreadCrumbs()} ${seeByLabels[measure] ?? ''}`}
        tags={headerTags(applicableFilters.commercialMode)}
        skeleton={isLoading}
        filterTop
        hasFilter={hasFilters(filters.all)}
        onClickFilter={() => openFilter(figures.sales)}
        onBack={goBack}
      >
        {tabs && siblings.length > 0 && (
          <SiblingTabs {...tabs} rows={siblings} skeletons={isLoading ? 6 : 0} />
        )}
      </XHeader>
      <XBody>
        <XPullToRefresh
          onRefresh={() => {
            sales.simulateReload();
            return refetch();
          }}
        >
          <XBox gap="m">
            <PeriodCard isLoading={isLoading} />
            {status === 'failed' && !showsPlaceholders ? (
              <LoadFailed onRetry={refetch} />
            ) : (
              <Figures
                record={record}
                measure={measure}
                onOpenSaleTypeShares={openSaleTypeShares}
                isLoading={isLoading}
                onOpen={(tappedMeasure) => record && openNext(tappedMeasure)}
              />
            )}
          </XBox>
          {record && <RestoreScroll />}
        </XPullToRefresh>
      </XBody>
      {/* Here the store choice names stores by their code alone. */}
      <SalesModal storeLabelOf={({ _storeIdName = '' }) => String(_storeIdName)} update={refetch} />
      <ActionBottom
        handleStore={() => sales.setModal({ show: true, index: STORE_CHOICE })}
        update={refetch}
      />
    </XPage>
  );
}
