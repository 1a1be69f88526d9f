import { useNavigation } from '@mobile/feature-kit';
import { RETURNS, SCHEDULE_CODES, useVehicleSchedule } from './state';
import type { ISummary } from './summary';

const SCHEDULING = '/distribution-center/vehicle-scheduling';

/** What the page of one status is opened with. */
export interface IStatusPage {
  title: string;
  /** The status. */
  type: string;
  description: string;
  dataGraph?: ISummary;
  hasTabs: boolean;
}

export function useVehicleDetailPage() {
  const { push } = useNavigation();
  const { setTab } = useVehicleSchedule();

  const handleToDetailPage = (title: string, type: string, dataGraph?: ISummary) => {
    const isReturned = type === SCHEDULE_CODES.RETURNED;
    const description = isReturned ? '' : 'Protocolos de Agendamento';
    const page: IStatusPage = { title, type, description, dataGraph, hasTabs: isReturned };
    push(`${SCHEDULING}/detail`, page);
  };
  /** The returns are a page of their own that looks like a tab. */
  const handleTabChange = (tab: string, dataGraph?: ISummary) => {
    setTab(tab);
    if (tab === RETURNS) {
      handleToDetailPage('Protocolos de Agendamento', SCHEDULE_CODES.RETURNED, dataGraph);
    } else push(SCHEDULING);
  };
  return { handleToDetailPage, handleTabChange };
}
