/** Puts one id in front of a query, in place of the one that it had. */
export function withId(query: string | undefined, key: string, id: unknown): string {
  const own = `${key}=${String(id ?? 0).trim()}`;
  return [own, ...withoutId(query, key)].join('&');
}

export const withoutId = (query: string | undefined, key: string): string[] =>
  query?.split('&').filter((part) => part && !part.includes(key)) ?? [];
