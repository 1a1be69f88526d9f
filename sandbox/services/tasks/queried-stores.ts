type Condition = Record<string, unknown> | undefined;

/**
 * The stores that a query names, or nothing when it may be about any store. Only the tasks of these stores have to be
 * made and searched.
 */
export function getQueriedStores(condition: Condition): string[] | undefined {
  const store = condition?.store;
  if (typeof store === 'string') return [store];
  const { $in, $eq } = (store ?? {}) as { $in?: string[]; $eq?: string };
  if ($in) return [...new Set($in)];
  if ($eq) return [$eq];
  const choices = (condition?.$or as Condition[] | undefined)?.map(getQueriedStores);
  if (!choices?.length || choices.includes(undefined)) return undefined;
  return [...new Set(choices.flatMap((it) => it ?? []))];
}
