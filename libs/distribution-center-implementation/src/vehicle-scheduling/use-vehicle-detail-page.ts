import { useNavigation } from '@mobile/feature-kit';
import { SCHEDULE_CODES } from './use-vehicle-schedule';

/**
 * These look like two tabs of one page, but each is a page of its own: the right one is marked after a step back, too.
 */
export const SCHEDULED = 'Agendados';
export const RETURNS = 'Devolução';

const SCHEDULING = '/distribution-center/vehicle-scheduling';

/** Handed to the page of one status. */
export interface IStatusPage {
  title: string;
  /** One of `SCHEDULE_CODES`. */
  type: string;
  description: string;
}

/** Opens the page of a status, or the page behind a tab. */
export function useVehicleDetailPage() {
  const { push } = useNavigation();

  /** "Protocolos de Agendamento" stands below a status's title, but is the title of the returns. */
  const handleToDetailPage = (title: string, type: string) => {
    const description = type === SCHEDULE_CODES.RETURNED ? '' : 'Protocolos de Agendamento';
    const page: IStatusPage = { title, type, description };
    push(`${SCHEDULING}/detail`, page);
  };
  const handleTabChange = (tab: string) => {
    if (tab === RETURNS) {
      handleToDetailPage('Protocolos de Agendamento', SCHEDULE_CODES.RETURNED);
    } else push(SCHEDULING);
  };
  return { handleToDetailPage, handleTabChange };
}
