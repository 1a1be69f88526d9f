import { storeTimeParts } from '@mobile/sales-module';

/** When a service was last sold. `closedTime`, up to which years are compared, is always empty here. */
export function lastSaleTexts(timestamp = ''): { lastUpdate: string; closedTime: string } {
  const instant = Date.parse(timestamp);
  if (Number.isNaN(instant)) return { lastUpdate: '', closedTime: '' };
  const { date, hour, minutes } = storeTimeParts(instant);
  return { lastUpdate: `Última venda em ${date} - ${hour}h ${minutes}min`, closedTime: '' };
}
