import { useInitialRouteState, useNavigation, VirtualList } from '@mobile/feature-kit';
import { number2Currency } from '@mobile/ondra-br-common-components';
import { XBody, XCard, XDivider, XPage, XTag, XText } from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import { Navigate } from 'react-router-dom';
import { FilterTab } from '../components/FilterTab';
import { IndicatorContent } from '../components/IndicatorContent';
import { IndicatorHeader } from '../components/IndicatorHeader';
import { Line } from '../components/Line';
import { NoData } from '../components/NoData';
import { parseFigure } from '../indicator/figures';
import { GROUPINGS, isInTab, statusColor, TAB_VALUES } from './groups';
import { useNfTrans } from './use-nf-trans';

/** The invoices of one day, region or store. */
export function NfListPage() {
  // The tapped group, such as { Regional: 'Norte' }.
  const group = useInitialRouteState<Record<string, string>>();
  const [[grouping = '', key = ''] = []] = Object.entries(group ?? {});
  const { visibleRows, storeId, hasFilter, ...query } = useNfTrans();
  const { push } = useNavigation();
  const [tab, setTab] = useState<string>('Todas');
  const rows = useMemo(
    () => visibleRows.filter((row) => GROUPINGS[grouping]?.(row) === key && isInTab(row, tab)),
    [visibleRows, grouping, key, tab],
  );
  if (!group) return <Navigate to="/distribution-center/nf-trans" replace />;
  return (
    <XPage>
      <IndicatorHeader
        title="Notas Fiscais em Trânsito"
        subtitle={`${grouping} ${key}`}
        storeId={storeId}
        hasFilter={hasFilter}
        filterPath="/distribution-center/nf-trans/filter"
        // A step back could lead to the filters.
        onBack={() => push('/distribution-center/nf-trans')}
      >
        <FilterTab tabs={TAB_VALUES} current={tab} setTab={setTab} />
      </IndicatorHeader>
      <XBody>
        <IndicatorContent query={query}>
          <XCard>
            <Line>
              <XText weight="bold">Nota Fiscal</XText>
              <XText weight="bold">Remessa</XText>
            </Line>
            <XDivider />
            {rows.length === 0 && <NoData />}
            <VirtualList
              items={rows}
              keyOf={({ nf_number, sap_control_number }) => `${nf_number} ${sap_control_number}`}
              estimatedHeight={56}
              renderRow={(row) => (
                <Line>
                  <div>
                    <XText fontSize={11} color="dim">
                      NF {row.nf_number}
                    </XText>
                    <XText fontSize={11}>{number2Currency(parseFigure(row.nf_value))}</XText>
                  </div>
                  {/* The shipment's code, in the colour of the invoice's status. */}
                  <XTag text={row.code || '-'} color={statusColor(row)} />
                </Line>
              )}
            />
          </XCard>
        </IndicatorContent>
      </XBody>
    </XPage>
  );
}
