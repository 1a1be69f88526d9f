/** Who wrote a history entry, and when: "NOME SOBRENOME - DD/MM/YYYY". A name may have a hyphen of its own. */
export function historyOrigin(origin?: string | null): { user: string; date: string } {
  const text = origin ?? '';
  const [user = '', date = ''] = text.split(text.includes(' - ') ? ' - ' : '-');
  return { user: user.trim(), date };
}
