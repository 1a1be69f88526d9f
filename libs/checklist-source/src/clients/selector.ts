type Scalar = string | number | boolean;

/** The value itself, or operators. `$nin` also fits lists: none of their items may be among these. */
type Condition = Scalar | { $lt?: string; $gte?: string; $nin?: unknown[] };

/** Filters as the checklist service takes them, here for the device's own copies. */
export type Selector = Record<string, Condition>;

function meets(value: unknown, condition: Condition): boolean {
  if (typeof condition !== 'object') return value === condition;
  const { $lt, $gte, $nin } = condition;
  return (
    ($lt === undefined || (value as string) < $lt) &&
    ($gte === undefined || (value as string) >= $gte) &&
    ($nin === undefined || ![value].flat().some((item) => $nin.includes(item)))
  );
}

/** A condition on a member that the document lacks isn't met. */
export const matches = (document: object, selector: Selector): boolean =>
  Object.entries(selector).every(([name, condition]) => {
    const value = (document as Record<string, unknown>)[name];
    return value !== undefined && meets(value, condition);
  });
