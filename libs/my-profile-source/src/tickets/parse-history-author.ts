/** Reads "NOME SOBRENOME - DD/MM/YYYY". The name may have a hyphen itself, so one between blanks counts first. */
export function parseHistoryAuthor(origin?: string | null): { user: string; date: string } {
  const text = origin ?? '';
  const [user = '', date = ''] = text.split(text.includes(' - ') ? ' - ' : '-');
  return { user: user.trim(), date };
}
