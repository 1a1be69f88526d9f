const format = new Intl.DateTimeFormat('pt-BR', {
  weekday: 'short',
  day: '2-digit',
  month: 'short',
  year: 'numeric',
});

/** "Seg. 05 de Fev. de 2024"; empty for a date that can't be read. */
export function formatCardDate(createdAt?: string): string {
  const date = new Date(createdAt ?? '');
  if (Number.isNaN(date.getTime())) return '';
  const text = format.format(date).replace(',', '');
  return (text.charAt(0).toUpperCase() + text.slice(1)).replace(
    /de (\p{L})/u,
    (_, letter: string) => `de ${letter.toUpperCase()}`,
  );
}
