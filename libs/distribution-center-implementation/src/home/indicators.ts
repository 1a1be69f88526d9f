import { number2Currency } from '@mobile/ondra-br-common-components';
import { formatRoundedUp } from '../components/format';
import { percentOf } from '../indicator/figures';

/** An indicator's figure on the first page. What `completed` means differs between the indicators. */
export interface ITotalizer {
  name?: string;
  total?: number;
  completed?: number;
  createdAt?: string;
}

interface Indicator {
  title: string;
  /** The end of the analytics event for its opening. */
  analyticsEvent: string;
  path: string;
  describe?(row: ITotalizer): string;
  /** The number on a card without a bar. */
  formatCount?(total: number): number | string;
  /** It can be opened even if there is nothing to count. */
  opensWhenEmpty?: boolean;
  /** How full the bar is, for cards that have one. */
  calculatePercent?(completed: number, total: number): number;
}

/** The cards of the first page, by the service's name for each indicator. */
export const INDICATORS: Record<string, Indicator> = {
  'ot-pending': {
    title: 'Pendência OT’s',
    analyticsEvent: 'OTPENDING',
    path: '/ots',
    formatCount: (total) => total,
  },
  'volume-pending': {
    title: 'Pendência volume',
    analyticsEvent: 'VOLUMEPENDING',
    path: '/vol-pending',
    formatCount: (total) => `${formatRoundedUp(total)} vol`,
  },
  'nf-trans': {
    title: 'Notas em trânsito',
    analyticsEvent: 'NFTRANS',
    path: '/nf-trans',
    // `completed` is the invoices' worth.
    describe: ({ completed = 0 }) => number2Currency(completed),
    formatCount: (total) => total,
    opensWhenEmpty: true,
  },
  'ocupation-cd': {
    title: 'Ocupação do CD',
    analyticsEvent: 'OCCUPATIONCD',
    path: '/ocup-cd',
    describe: () => 'Ocupação geral do CD',
    // `completed` is the number of free places.
    calculatePercent: (free, total) => (total ? 100 - percentOf(free, total) : 0),
  },
  'vehicle-scheduling': {
    title: 'Protocolos de Agendamento',
    analyticsEvent: 'VEHICLESCHEDULING',
    path: '/vehicle-scheduling',
    describe: ({ total = 0 }) => `${total} Protocolo${total > 1 ? 's' : ''}`,
    calculatePercent: percentOf,
  },
};
