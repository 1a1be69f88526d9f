import { storeMoment } from '@mobile/sales-module';

/** When a service was last sold. Nothing is compared here, up to no hour. */
export function displaysDateAndTime(timestamp = ''): { lastUpdate: string; closedTime: string } {
  const instant = Date.parse(timestamp);
  if (Number.isNaN(instant)) return { lastUpdate: '', closedTime: '' };
  const { date, hour, minutes } = storeMoment(instant);
  return { lastUpdate: `Última venda em ${date} - ${hour}h ${minutes}min`, closedTime: '' };
}
