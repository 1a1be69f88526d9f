import { useNavigation } from '@mobile/feature-kit';
import { RETURNS, SCHEDULE_CODES, useVehicleSchedule } from './state';
import { type ISummary, summaryAbove } from './summary';

const SCHEDULING = '/distribution-center/vehicle-scheduling';

/** What the page of one status is opened with. */
export interface IStatusPage {
  title: string;
  /** The status. */
  type: string;
  description: string;
  /** As it was when the page was opened; filters that are set there narrow the list alone. */
  dataGraph?: ISummary;
  /** When the answer came that the summary is made of; nothing if there was none yet. */
  countedAt?: Date;
  hasTabs: boolean;
}

export function useVehicleDetailPage() {
  const { push } = useNavigation();
  const { shown, lastUpdated, setTab } = useVehicleSchedule();

  const handleToDetailPage = (title: string, type: string) => {
    const isReturned = type === SCHEDULE_CODES.RETURNED;
    const page: IStatusPage = {
      title,
      type,
      description: isReturned ? '' : 'Protocolos de Agendamento',
      dataGraph: summaryAbove(shown, type),
      countedAt: lastUpdated,
      hasTabs: isReturned,
    };
    push(`${SCHEDULING}/detail`, page);
  };
  /** The returns are a page of their own that looks like a tab. */
  const handleTabChange = (tab: string) => {
    setTab(tab);
    if (tab === RETURNS) {
      handleToDetailPage('Protocolos de Agendamento', SCHEDULE_CODES.RETURNED);
    } else push(SCHEDULING);
  };
  return { handleToDetailPage, handleTabChange };
}
