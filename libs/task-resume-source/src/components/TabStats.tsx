import { LoadFailed, VirtualList } from '@mobile/feature-kit';
import { XBox, XPullToRefresh, XText } from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import { useResume } from '../contexts/resume';
import { listedKinds } from '../kinds/listed-kinds';
import { type IStatsRow, indexStats } from '../stats/stats';
import { CardStats } from './CardStats';
import { Placeholders } from './Placeholders';
import { type AnalysisView, StoreAnalysis } from './StoreAnalysis';

const NONE = { completed: 0, canceled: 0, pending: 0 };
const NO_ROWS: IStatsRow[] = [];

/** How much of each kind's tasks the chosen stores have done. */
export function TabStats() {
  const {
    stats,
    activesOrg: selection,
    capabilities: units,
    fetchOrganization: reloadCounts,
  } = useResume();
  const { rows = NO_ROWS, isLoading, hasFailed } = stats;
  const [openedKind, setOpenedKind] = useState<string>();
  const [view, setView] = useState<AnalysisView>({ tab: 'bads', search: '' });
  const byKind = useMemo(() => indexStats(rows, units.stores), [rows, units.stores]);
  const kinds = listedKinds();
  const analysedKind = kinds.find(({ type }) => type === openedKind);
  const hasSeveralStores = (selection?.stores.length ?? 0) > 1;

  if (hasFailed && !stats.rows) return <LoadFailed onRetry={reloadCounts} />;
  return (
    <>
      <XPullToRefresh onRefresh={reloadCounts}>
        <XBox gap="m">
          {rows[0] && <XText fontSize={11}>Última atualização: {rows[0].last_update}</XText>}
          {isLoading ? (
            <Placeholders count={kinds.length} />
          ) : (
            <VirtualList
              items={kinds}
              keyOf={({ type }) => type}
              estimatedHeight={230}
              gap={12}
              renderRow={({ type, label }) => (
                <CardStats
                  title={label}
                  counters={byKind.get(type)?.total ?? NONE}
                  onClick={hasSeveralStores ? () => setOpenedKind(type) : undefined}
                />
              )}
            />
          )}
        </XBox>
      </XPullToRefresh>
      {analysedKind && (
        <StoreAnalysis
          title={analysedKind.label}
          stores={byKind.get(analysedKind.type)?.stores ?? []}
          view={view}
          setView={setView}
          onClose={() => setOpenedKind(undefined)}
        />
      )}
    </>
  );
}
