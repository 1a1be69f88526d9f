import { expect, test } from 'vitest';
import { protocolNumber, supplierName } from './ProtocolCard';
import { handleMountCard, rowsWithStatus, summaryOfStatus } from './summary';
import { SCHEDULE_CODES as CODES, type IVehicleSchedule } from './use-vehicle-schedule';

const protocol = (schedule_code: string, protocol_value = '10.50') =>
  ({ schedule_code, protocol_value, protocol_volume: 2 }) as IVehicleSchedule;

test('an appointment counts on the card of its status, and among those scheduled, presented or returned', () => {
  // The last appointment was cancelled, and counts nowhere.
  const codes = [
    CODES.OPEN,
    CODES.IN_YARD,
    CODES.AT_TREASURY,
    CODES.RETURNED,
    CODES.NO_SHOW,
    CODES.NO_SHOW_DUE_TO_CANCELLATION,
  ];
  const { cards, dataSummaryGraph, dataSummaryGraphReturned } = handleMountCard(
    codes.map((code) => protocol(code)),
  );
  expect(cards.map(({ title, count, percent }) => [title, count, percent])).toEqual([
    ['001 Em Aberto', 1, 20],
    ['002 No Pátio', 1, 20],
    ['003 Na Doca', 0, 0],
    ['004 Recep. Doc.', 0, 0],
    ['No show', 1, 20],
    ['Recebido', 1, 20],
  ]);
  expect(dataSummaryGraph).toEqual({
    title: '5 Protocolos agendados',
    description: '3 Protocolos apresentados',
    totalMoney: 31.5,
    totalVolume: 6,
    percent: 60,
  });
  expect(dataSummaryGraphReturned).toMatchObject({
    title: '1 Protocolo',
    description: 'Devolvido',
  });
});

test.each([
  { code: CODES.RETURNED, title: '1 Protocolo', description: 'Devolvido', percent: 25 },
  { code: CODES.RECEIVED, title: 'Recebido', description: '2 Protocolos', percent: 50 },
  { code: CODES.NO_SHOW, title: 'No show', description: '1 Protocolo', percent: 25 },
])('above the list of status $code stands "$title"', ({ code, title, description, percent }) => {
  const { RETURNED, AT_TREASURY, RECEIVED, NO_SHOW } = CODES;
  const rows = [RETURNED, AT_TREASURY, RECEIVED, NO_SHOW].map((it) => protocol(it));
  expect(summaryOfStatus(rows, code)).toMatchObject({ title, description, percent });
  expect(summaryOfStatus(rows, CODES.OPEN)).toBeUndefined();
});

test('status "1" is "001", and an appointment without a status is on no card', () => {
  const rows = [protocol('1'), protocol(''), { protocol_value: 1 } as IVehicleSchedule];
  const { cards, dataSummaryGraph } = handleMountCard(rows);
  expect(cards.map(({ count }) => count)).toEqual([1, 0, 0, 0, 0, 0]);
  expect(dataSummaryGraph.description).toBe('0 Protocolos apresentados');
  expect(rowsWithStatus(rows, CODES.RETURNED)).toEqual([]);
});

test('without appointments the share is 0, and a value that can not be read counts as 0', () => {
  expect(handleMountCard([]).dataSummaryGraph).toMatchObject({
    title: '0 Protocolos agendados',
    percent: 0,
  });
  const rows = [protocol(CODES.RECEIVED, 'n/d'), protocol(CODES.RECEIVED)];
  expect(handleMountCard(rows).dataSummaryGraph.totalMoney).toBe(10.5);
});

test('names and numbers are written for people; missing ones are empty', () => {
  expect(supplierName('DISTRIBUIDORA DE ALIMENTOS LTDA')).toBe('Distribuidora De Alimentos Ltda');
  expect(protocolNumber('00012345678901234567')).toBe('12345678901234567');
  expect(protocolNumber('000')).toBe('0');
  expect(supplierName() + protocolNumber()).toBe('');
});
