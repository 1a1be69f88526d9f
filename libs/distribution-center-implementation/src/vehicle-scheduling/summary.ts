import { formatNumber, pluralEnding } from '../components/format';
import { parseFigure, percentOf } from '../indicator/figures';
import { SCHEDULE_CODES as CODES, type IVehicleSchedule, statusOf } from './use-vehicle-schedule';

export interface ISummary {
  title: string;
  description: string;
  totalMoney: number;
  totalVolume: number;
  percent: number;
}

export interface IStatusCard {
  title: string;
  schedule_code: string;
  count: number;
  totalMoney: number;
  totalVolume: number;
  percent: number;
  /** The card has a bar, and its page a summary above the list. */
  showMore?: boolean;
}

const STATUS_CARDS = [
  { title: '001 Em Aberto', schedule_code: CODES.OPEN },
  { title: '002 No Pátio', schedule_code: CODES.IN_YARD },
  { title: '003 Na Doca', schedule_code: CODES.AT_DOCK },
  { title: '004 Recep. Doc.', schedule_code: CODES.AT_DOCUMENT_RECEPTION },
  { title: 'No show', schedule_code: CODES.NO_SHOW, showMore: true },
  { title: 'Recebido', schedule_code: CODES.RECEIVED, showMore: true },
];

/** The statuses behind the card "Recebido". */
const AS_RECEIVED = [CODES.RECEIVED, CODES.AT_TREASURY, CODES.RELEASED];
/** The statuses of appointments to which the supplier came. */
const PRESENTED = [
  CODES.RETURNED,
  CODES.IN_YARD,
  CODES.AT_DOCK,
  CODES.AT_DOCUMENT_RECEPTION,
  ...AS_RECEIVED,
];
/** Appointments that were called off, or whose date wasn't changed: unlike `NO_SHOW`, they don't count at all. */
const NOT_COUNTED = [
  CODES.ELIMINATED,
  CODES.CREATION_WITHDRAWAL,
  CODES.NO_SHOW_DUE_TO_CANCELLATION,
  CODES.NO_SHOW_DUE_TO_NO_CHANGE,
];

/** The appointments behind the card of a status. */
export const rowsWithStatus = (rows: IVehicleSchedule[], code: string): IVehicleSchedule[] =>
  rows.filter((row) =>
    code === CODES.RECEIVED ? AS_RECEIVED.includes(statusOf(row)) : statusOf(row) === code,
  );

const sumsOf = (rows: IVehicleSchedule[]) => ({
  totalMoney: rows.reduce((sum, { protocol_value }) => sum + parseFigure(protocol_value), 0),
  totalVolume: rows.reduce((sum, { protocol_volume }) => sum + parseFigure(protocol_volume), 0),
});

const formatProtocolCount = (count: number) =>
  `${formatNumber(count)} Protocolo${pluralEnding(count)}`;

/** Sums the appointments up: those who came, those who were sent back, and a card for each status. */
export function handleMountCard(rows: IVehicleSchedule[]) {
  const total = rows.filter((row) => !NOT_COUNTED.includes(statusOf(row))).length;
  const presented = rows.filter((row) => PRESENTED.includes(statusOf(row)));
  const returned = rowsWithStatus(rows, CODES.RETURNED);
  const dataSummaryGraph: ISummary = {
    title: `${formatProtocolCount(total)} agendado${pluralEnding(total)}`,
    description: `${formatProtocolCount(presented.length)} apresentado${pluralEnding(presented.length)}`,
    ...sumsOf(presented),
    percent: percentOf(presented.length, total),
  };
  const dataSummaryGraphReturned: ISummary = {
    title: formatProtocolCount(returned.length),
    description: `Devolvido${pluralEnding(returned.length)}`,
    ...sumsOf(returned),
    percent: percentOf(returned.length, total),
  };
  const cards: IStatusCard[] = STATUS_CARDS.map((card) => {
    const counted = rowsWithStatus(rows, card.schedule_code);
    const { length: count } = counted;
    return { ...card, count, ...sumsOf(counted), percent: percentOf(count, total) };
  });
  return { dataSummaryGraph, dataSummaryGraphReturned, cards };
}

/** Above the list of a status. Most statuses have none. */
export function summaryOfStatus(rows: IVehicleSchedule[], code: string): ISummary | undefined {
  const { cards, dataSummaryGraphReturned } = handleMountCard(rows);
  if (code === CODES.RETURNED) return dataSummaryGraphReturned;
  const card = cards.find(({ schedule_code }) => schedule_code === code);
  if (!card?.showMore) return undefined;
  const { title, count, totalMoney, totalVolume, percent } = card;
  return { title, description: formatProtocolCount(count), totalMoney, totalVolume, percent };
}
