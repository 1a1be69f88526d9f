import { useNavigation } from '@mobile/feature-kit';
import { SCHEDULE_CODES, useVehicleSchedule } from './state';
import { type ISummary, summaryAbove } from './summary';

/** Tabs to the eye, and a page each: what is marked follows the page, whatever way led there. */
export const SCHEDULED = 'Agendados';
export const RETURNS = 'Devolução';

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
  const { shown, lastUpdated } = useVehicleSchedule();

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
  const handleTabChange = (tab: string) => {
    if (tab === RETURNS) {
      handleToDetailPage('Protocolos de Agendamento', SCHEDULE_CODES.RETURNED);
    } else push(SCHEDULING);
  };
  return { handleToDetailPage, handleTabChange };
}
