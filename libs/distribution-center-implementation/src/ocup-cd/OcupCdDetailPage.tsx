import { useGoBack } from '@mobile/feature-kit';
import { XBody, XCard, XPage, XText } from '@team_tovi/kelpa';
import { FilterTab } from '../components/FilterTab';
import { IndicatorContent } from '../components/IndicatorContent';
import { IndicatorHeader } from '../components/IndicatorHeader';
import { Line } from '../components/Line';
import { ProgressRing } from '../components/ProgressRing';
import styles from './OcupCdDetailPage.module.css';
import { totalOccupation } from './total-occupation';
import { ALL_POSITIONS, STORAGE_TABS, useOcupCd } from './use-ocup-cd';

/** "-" if the service sent none. */
const formatShare = (percent?: number | string | null) =>
  (percent ?? '') === '' ? '-' : `${percent}%`;

/** How full the centre is, with a tab for dry and one for cold goods. */
export function OcupCdDetailPage() {
  const { visibleRows, filters, tab, setTab, storeId, hasFilter, ...query } = useOcupCd();
  const totalPercent = totalOccupation(visibleRows, filters.position);
  return (
    <XPage>
      <IndicatorHeader
        title="Ocupação CD"
        storeId={storeId}
        hasFilter={hasFilter}
        filterPath="/distribution-center/ocup-cd/filters"
        onBack={useGoBack()}
      >
        <FilterTab tabs={Object.keys(STORAGE_TABS)} current={tab} setTab={setTab} />
      </IndicatorHeader>
      <XBody isFull={query.hasFailed}>
        <IndicatorContent query={query}>
          <XCard>
            <Line>
              <div>
                <XText weight="bold">{tab}</XText>
                <XText color="dim">Ocupação</XText>
              </div>
              <ProgressRing progress={totalPercent} size={80} middleText={`${totalPercent}%`} />
            </Line>
          </XCard>
          <div className={styles.deposits}>
            {visibleRows.map((row, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the rows have no id, and nothing sorts them
              <XCard key={`${tab} ${index}`}>
                <XText weight="bold">
                  {row.deposit_type} {row.deposit_type_desc}
                </XText>
                <XText fontSize={11} color="dim">
                  {formatShare(
                    filters.position === ALL_POSITIONS
                      ? row.percent_position_by_type
                      : row.percent_position_unblocked_by_type,
                  )}
                </XText>
              </XCard>
            ))}
          </div>
        </IndicatorContent>
      </XBody>
    </XPage>
  );
}
