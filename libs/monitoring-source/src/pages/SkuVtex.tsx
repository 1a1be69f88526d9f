import { useGoBack } from '@mobile/feature-kit';
import {
  type Color,
  XBody,
  XBox,
  XHeader,
  XPage,
  XPullToRefresh,
  XTag,
  XText,
} from '@team_tovi/kelpa';
import { DEFAULT_MONITORING } from '../checks/monitoring-record';
import { percent } from '../checks/percent';
import { StatsCard } from '../components/StatsCard';
import { useMonitoring } from '../contexts/monitoring-context';

/** How many products the ERP has sent to the online shops, and how many arrived; zeros until that is known. */
export function SkuVtex() {
  const { monitoring = DEFAULT_MONITORING, loading, fetchMonitoring } = useMonitoring();
  const { data, updated_at } = monitoring.ecommerce.sku_vtex.check_created;
  const sended = data?.sended ?? 0;
  const received = data?.received ?? 0;
  return (
    <XPage>
      <XHeader
        title="SKU VTEX"
        subtitle="Ecommerce"
        tags={[{ text: 'Monitoramento', type: 'text' }]}
        onBack={useGoBack()}
        skeleton={loading}
      />
      <XBody isFull>
        <XPullToRefresh onRefresh={fetchMonitoring}>
          <StatsCard
            label="Envio SKU SAP-Janis/VTEX"
            updated_at={updated_at}
            percent={percent(received, sended)}
          >
            <XBox gap="s">
              <Figure label="Enviados" value={sended} color="sky-blue" />
              <Figure label="Recebidos" value={received} color="sky-blue" />
              <Figure label="Erros" value={sended - received} color="red" />
            </XBox>
          </StatsCard>
        </XPullToRefresh>
      </XBody>
    </XPage>
  );
}

const Figure = ({ label, value, color }: { label: string; value: number; color: Color }) => (
  <XBox orientation="horizontal" horizontalAlign="between">
    <XText weight="bold" color="dim">
      {label}
    </XText>
    <XTag text={String(value)} color={color} />
  </XBox>
);
