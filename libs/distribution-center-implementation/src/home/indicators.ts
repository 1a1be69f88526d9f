import { number2Currency } from '@mobile/ondra-br-common-components';
import { wholeUp } from '../components/format';
import { percentOf } from '../indicator/figures';

/** One figure of the summary. */
export interface ITotalizer {
  name?: string;
  total?: number;
  completed?: number;
  createdAt?: string;
}

interface Indicator {
  title: string;
  /** Ends the analytics' name of its opening. */
  event: string;
  path: string;
  description?(row: ITotalizer): string;
  /** What a plain card counts. */
  count?(total: number): number | string;
  /** Opens also when there is nothing to count. */
  alwaysOpen?: boolean;
  /** For a card with a bar. */
  percent?(completed: number, total: number): number;
}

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
    description: ({ completed = 0 }) => number2Currency(completed),
    count: (total) => total,
    alwaysOpen: true,
  },
  'ocupation-cd': {
    title: 'Ocupação do CD',
    event: 'OCCUPATIONCD',
    path: '/ocup-cd',
    description: () => 'Ocupação geral do CD',
    // The service counts the free places.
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
