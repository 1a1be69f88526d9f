import type { IPermissionAnswer, ISelectedStore, IStore } from '@mobile/ondra-br-common-components';

/** Of one day alone. Who needs them takes them from the rights, which are checked each day. */
const HOURS = ['hojeInicio', 'hojeFim'];

/**
 * Where the user works after a check of rights. At first that is their own store. Its record stays on the device for
 * months: what the service tells of it by now is taken over, member by member.
 */
export function storeAfter(
  { payload, isFromToken }: IPermissionAnswer,
  chosen: ISelectedStore | null,
): ISelectedStore | null {
  const own = payload?.meta_data?.defaultStore;
  if (!own || !chosen) return chosen ?? (own ? { Loja: own } : null);
  if (isFromToken || own.id !== chosen.Loja.id) return chosen;
  const news = newsOf(chosen.Loja, own);
  return news.length ? { Loja: { ...chosen.Loja, ...Object.fromEntries(news) } } : chosen;
}

function newsOf(before: IStore, now: IStore) {
  const known = new Map(Object.entries(before));
  return Object.entries(now).filter(
    ([name, value]) =>
      !HOURS.includes(name) &&
      value !== null &&
      JSON.stringify(value) !== JSON.stringify(known.get(name)),
  );
}
