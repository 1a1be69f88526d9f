import { number2Currency } from '@mobile/ondra-br-common-components';
import { wholeUp } from '../components/format';
import { percentOf } from '../indicator/figures';

/**
 * The figure of one indicator, as the service sends it for the first page. What `completed` is differs between the
 * indicators.
 */
export interface ITotalizer {
  name?: string;
  total?: number;
  completed?: number;
  createdAt?: string;
}

interface Indicator {
  title: string;
  /** The end of the analytics event that tells of its opening. */
  event: string;
  path: string;
  description?(row: ITotalizer): string;
  /** The number on a card without a bar. */
  count?(total: number): number | string;
  /** The card can be opened even if there is nothing to count. */
  alwaysOpen?: boolean;
  /** How full the bar is. Only for cards that have one. */
  percent?(completed: number, total: number): number;
}

/** The cards of the first page, by the service's name for each indicator. */
export const INDICATORS: Record<string, Indicator> = {
  'ot-pending': {
    title: 'Pendência OT’s',
    event: 'OTPENDING',
    path: '/ots',
    count: (total) => total,
  },
  'volume-pending': {
    title: 'Pendência volume',
    event: 'VOLUMEPENDING',
    path: '/vol-pending',
    count: (total) => `${wholeUp(total)} vol`,
  },
  'nf-trans': {
    title: 'Notas em trânsito',
    event: 'NFTRANS',
    path: '/nf-trans',
    // The service sends the invoices' worth as `completed`.
    description: ({ completed = 0 }) => number2Currency(completed),
    count: (total) => total,
    alwaysOpen: true,
  },
  'ocupation-cd': {
    title: 'Ocupação do CD',
    event: 'OCCUPATIONCD',
    path: '/ocup-cd',
    description: () => 'Ocupação geral do CD',
    // The service sends the number of the centre's free places as `completed`.
    percent: (free, total) => (total ? 100 - percentOf(free, total) : 0),
  },
  'vehicle-scheduling': {
    title: 'Protocolos de Agendamento',
    event: 'VEHICLESCHEDULING',
    path: '/vehicle-scheduling',
    description: ({ total = 0 }) => `${total} Protocolo${total > 1 ? 's' : ''}`,
    percent: percentOf,
  },
};
