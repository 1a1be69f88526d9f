/** Who wrote a history entry, and when: "NOME SOBRENOME - DD/MM/YYYY". */
export function historyOrigin(origin?: string | null): { user: string; date: string } {
  const [user = '', date = ''] = origin?.split('-') ?? [];
  return { user: user.replace(/ $/, ''), date };
}
