import { clock } from '@mobile/platform';

export const optionsDate = {
  weekday: 'short',
  day: '2-digit',
  month: 'long',
  year: 'numeric',
} as const;
const MONTH = { month: 'long', year: 'numeric' } as const;

/** The period of the figures: "Hoje, sex - 10 de maio de 2024", or "Maio - 2024". */
export function formatPeriod({ isDay, locale }: { isDay: boolean; locale: string }): string {
  const now = clock.now();
  if (isDay) {
    const today = now.toLocaleDateString(locale, optionsDate).replace('.', '').replace(',', ' -');
    return `Hoje, ${today}`;
  }
  const month = now.toLocaleDateString(locale, MONTH);
  return month.charAt(0).toUpperCase() + month.slice(1).replace('de', '-');
}
