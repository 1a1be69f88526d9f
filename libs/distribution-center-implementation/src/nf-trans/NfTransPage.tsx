import { useNavigation, VirtualList } from '@mobile/feature-kit';
import { number2Currency } from '@mobile/ondra-br-common-components';
import { XBody, XCard, XPage } from '@team_tovi/kelpa';
import { useMemo } from 'react';
import { FilterTab } from '../components/FilterTab';
import { IndicatorContent } from '../components/IndicatorContent';
import { IndicatorHeader } from '../components/IndicatorHeader';
import { NoData } from '../components/NoData';
import { GROUPINGS, groupInvoices } from './groups';
import { useNfTrans } from './use-nf-trans';

/** Invoices on their way ("notas em trânsito"), added up by day, region or store. */
export function NfTransPage() {
  const { visibleRows, tab, setTab, storeId, hasFilter, ...query } = useNfTrans();
  const { push } = useNavigation();
  const groups = useMemo(() => groupInvoices(visibleRows, tab), [visibleRows, tab]);
  return (
    <XPage>
      <IndicatorHeader
        title="Notas Fiscais em Trânsito"
        subtitle="Notas faturadas que ainda estão pendentes de entrada no centro de distribuição"
        storeId={storeId}
        hasFilter={hasFilter}
        filterPath="/distribution-center/nf-trans/filter"
        // A step back could lead to the filters, which open this page by its address.
        onBack={() => push('/distribution-center')}
      >
        <FilterTab tabs={Object.keys(GROUPINGS)} current={tab} setTab={setTab} />
      </IndicatorHeader>
      <XBody isFull={groups.length === 0}>
        <IndicatorContent query={query}>
          {groups.length > 0 ? (
            <VirtualList
              items={groups}
              keyOf={({ key }) => `${tab} ${key}`}
              estimatedHeight={84}
              gap={12}
              renderRow={({ key, count, value }) => (
                <XCard
                  title={key}
                  description={number2Currency(value)}
                  count={count}
                  // Such as { Regional: 'Norte' }.
                  onClick={() => push('/distribution-center/nf-trans/detail', { [tab]: key })}
                />
              )}
            />
          ) : (
            <NoData />
          )}
        </IndicatorContent>
      </XBody>
    </XPage>
  );
}
