import { useNavigation } from '@mobile/feature-kit';
import { SCHEDULE_CODES } from './state';

/**
 * These look like two tabs of one page, but each is a page of its own. So the right one is marked after a step back,
 * too.
 */
export const SCHEDULED = 'Agendados';
export const RETURNS = 'Devolução';

const SCHEDULING = '/distribution-center/vehicle-scheduling';

/** What the page of one status is opened with. */
export interface IStatusPage {
  title: string;
  /** The status. */
  type: string;
  description: string;
  /** Whether the page has the tabs above. Only that of the returned appointments does. */
  hasTabs: boolean;
}

/** Opens the page of a status, or the page behind a tab. */
export function useVehicleDetailPage() {
  const { push } = useNavigation();

  const handleToDetailPage = (title: string, type: string) => {
    const isReturned = type === SCHEDULE_CODES.RETURNED;
    const page: IStatusPage = {
      title,
      type,
      description: isReturned ? '' : 'Protocolos de Agendamento',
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
