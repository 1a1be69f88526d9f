import { notify, useLazyFetch } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { MonitoringClient, PERMISSIONS } from '@mobile/ondra-br-common-components';
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { DEFAULT_MONITORING, type IMonitoring, monitoringOf } from '../checks/monitoring-record';
import { MonitoringContext } from './monitoring-context';

/** Loads the figures when the module opens. */
export function Provider({ children }: { children: ReactNode }) {
  const { hasPermByName, arePermissionsKnown } = useProfile();
  const isAllowed = hasPermByName(PERMISSIONS.MONITORING);
  const [monitoring, setMonitoring] = useState<IMonitoring>();
  const [isFetching, setFetching] = useState(false);

  const fetchFigures = useLazyFetch(async ({ readFrom, isLatest, isBackground }) => {
    if (!isBackground) setFetching(true);
    const { status, data } = await readFrom(MonitoringClient).getStatusSkuVtexJanis();
    if (!isLatest()) return;
    setFetching(false);
    if (status < 400 && data) return setMonitoring(monitoringOf(data));
    if (isBackground) throw new Error('The figures could not be refreshed');
    notify('error', 'Erro ao buscar dados do monitoramento de sku.');
    // The pages then show zeros.
    setMonitoring(DEFAULT_MONITORING);
  });
  const fetchMonitoring = useCallback(async () => {
    // When the module is opened by its address, the user's rights aren't known yet.
    if (!arePermissionsKnown) return;
    if (isAllowed) await fetchFigures();
    else notify('warning', 'Você não possui permissão!');
  }, [arePermissionsKnown, isAllowed, fetchFigures]);

  useEffect(() => {
    void fetchMonitoring();
  }, [fetchMonitoring]);

  const loading = isFetching || !arePermissionsKnown;
  return (
    <MonitoringContext value={{ monitoring, loading, fetchMonitoring }}>
      {children}
    </MonitoringContext>
  );
}
