import { storeTimeParts } from '@mobile/sales-module';

/** A text on when a service was last sold. `closedTime` is always empty: services are compared with nothing. */
export function displaysDateAndTime(timestamp = ''): { lastUpdate: string; closedTime: string } {
  const instant = Date.parse(timestamp);
  if (Number.isNaN(instant)) return { lastUpdate: '', closedTime: '' };
  const { date, hour, minutes } = storeTimeParts(instant);
  return { lastUpdate: `Última venda em ${date} - ${hour}h ${minutes}min`, closedTime: '' };
}
