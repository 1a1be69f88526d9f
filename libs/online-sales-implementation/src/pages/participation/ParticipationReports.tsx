import { LoadFailed, useGoBack, useRouteState } from '@mobile/feature-kit';
import {
  type ContextKey,
  chosenFirst,
  contextByVisionType,
  ctxBySectorMap,
  displaysDateAndTime,
  formatTitle,
  headerTags,
  type ISalesRecord,
  idIn,
  isContextKey,
  isSectionContext,
  isSectorContext,
  itemLabel,
  levelByVisionType,
  loadPhase,
  MenuHorizontal,
  MenuRow,
  numberIn,
  type SalesInfo,
  toCtxIdMap,
  useSales,
  withId,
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
import { useParams } from 'react-router-dom';
import { path as root } from '../../path';
import { shareCards, views } from './shares';

export function ParticipationReports() {
  const { ctx } = useParams();
  return isContextKey(ctx) ? <OpenReport ctx={ctx} /> : null;
}

const LEVELS: Partial<Record<string, 'flag' | 'regional' | 'store' | 'sector'>> = {
  flags: 'flag',
  regionals: 'regional',
  stores: 'store',
  sectors: 'sector',
};

/** Whose sale types are shown, and where their figures are. */
function viewOf(ctx: ContextKey, id: string, sales: ReturnType<typeof useSales>) {
  const { filters, ids, path } = sales;
  const { commercialMode, resultContextBySector, resultStoresBySector, visionType } = filters.all;
  const isBySector = commercialMode && resultContextBySector;
  const listsSectors = ctx === 'sectors' || (isSectorContext(ctx) && !resultContextBySector);
  const level = isSectionContext(ctx)
    ? 'section'
    : listsSectors
      ? 'sector'
      : (LEVELS[ctx] ?? levelByVisionType[visionType]);
  const bySector = isBySector ? ctxBySectorMap[ctx] : undefined;
  const ofStores = ctx === 'sectors' && resultStoresBySector;
  return {
    isBySector,
    parameter: toCtxIdMap[level] ?? '',
    idKey: { section: '_sectionId', sector: '_sectorId' }[level as 'section'] ?? '_id',
    currentId: numberIn(ids[level] ?? id),
    // A store that was chosen directly is known to the store choice alone.
    data: path.includes('resume') ? 'storesByModal' : (bySector ?? ctx),
    measure: filters[ofStores ? 'storesBySector' : (bySector ?? ctx)].seeBy,
  } as const;
}

/** How the sales of one entity split over the sale types. */
function OpenReport({ ctx }: { ctx: ContextKey }) {
  const { id = '' } = useParams();
  const sales = useSales();
  const { filters, loading, history, seeByLabels } = sales;
  const { all } = filters;
  const { idKey, currentId, data, measure, parameter, isBySector } = viewOf(ctx, id, sales);
  const figures = sales.currentSales[data];
  const handed = useRouteState<{ menu?: ISalesRecord[] }>();
  const goBack = useGoBack();
  const [shown, setShown] = useState(0);

  const key = idKey as '_id' | '_sectorId' | '_sectionId';
  const isChosen = (info: SalesInfo) => info[key] === currentId;
  // As they stood when the page opened: siblings don't change places under the finger.
  const [siblings] = useState(() => chosenFirst(handed?.menu ?? figures.sales ?? [], isChosen));

  const record = figures.sales?.find(({ info }) => isChosen(info));
  const cards = shareCards(record?.current.invoiceTypes, measure, shown);
  const time = siblings.find(({ info }) => isChosen(info))?.info._lastUpdate;
  const { lastUpdate } = displaysDateAndTime(time);
  const phase = loadPhase(figures);
  const isWaiting = loading || phase === 'waiting';
  const trail = all.commercialMode
    ? `${formatTitle(focusName(ctx, isBySector, sales))} / `
    : `${sales.getCurrentBreadCrumbs(ctx)} `;

  function open(info: SalesInfo) {
    if (isChosen(info)) return;
    const next = info[key] ?? 0;
    if (!all.commercialMode && !all.resultContextBySector) void sales.saveAllCtx({ ctx, id: next });
    const query = withId(ctx === 'flags' ? undefined : id, parameter, next);
    history.replace(`${root}/participation/${ctx}/${query}`);
  }

  return (
    <XPage>
      <XHeader
        title="Participação por tipo de venda"
        subtitle={`${trail}${seeByLabels[measure] ?? ''}`}
        tags={headerTags(all.commercialMode)}
        skeleton={loading}
        onBack={goBack}
      >
        {siblings.length > 0 && (
          <MenuRow skeletons={loading ? 6 : 0}>
            {siblings.map(({ info }) => (
              <MenuHorizontal
                key={info[key]}
                label={itemLabel(ctx, all, info)}
                selected={isChosen(info)}
                onSelect={() => open(info)}
              />
            ))}
          </MenuRow>
        )}
      </XHeader>
      <XBody>
        <XBox gap="m">
          {lastUpdate &&
            (isWaiting ? (
              <XSkeleton type="text" size="s" />
            ) : (
              <XText fontSize={12}>{lastUpdate}</XText>
            ))}
          <MenuRow>
            {views.map((label, view) => (
              <MenuHorizontal
                key={label}
                label={label}
                selected={view === shown}
                onSelect={() => setShown(view)}
              />
            ))}
          </MenuRow>
          {phase === 'failed' ? (
            <LoadFailed load={figures.update} />
          ) : (
            !cards.length &&
            phase === 'there' && <XEmptyState type="not-found" title="Não há informações" />
          )}
          {cards.map((card) => (
            <XCardExpandProgress key={card.title} {...card} />
          ))}
        </XBox>
      </XBody>
    </XPage>
  );
}

/** In the commercial view: the sector that is looked at, or the banner, region or store. */
function focusName(
  ctx: ContextKey,
  isBySector: boolean,
  { currentSales, filters, histContext, ids }: ReturnType<typeof useSales>,
): string | undefined {
  if (isBySector) {
    const sector = numberIn(ids.sector) ?? idIn(histContext, ctx);
    return currentSales[ctx].sales?.find(({ info }) => info._sectorId === sector)?.info._sectorName;
  }
  const { visionType } = filters.all;
  const context = contextByVisionType[visionType];
  const owner = numberIn(ids[levelByVisionType[visionType]]) ?? idIn(histContext, context);
  const info = currentSales[context].sales?.find((row) => row.info._id === owner)?.info;
  return visionType === 3 ? info?._storeIdName : info?._name;
}
