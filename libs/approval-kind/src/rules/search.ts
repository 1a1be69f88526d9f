import { textOf } from './formats';

/** One text for all that the search looks at in an approval; a line each, which nobody can type. */
const prepared = new WeakMap<object, string>();

export function searchApprovals<Approval extends object>(
  approvals: readonly Approval[],
  search: string,
  textsOf: (approval: Approval) => unknown[],
): readonly Approval[] {
  if (!search) return approvals;
  const sought = search.toLowerCase();
  return approvals.filter((approval) => {
    let text = prepared.get(approval);
    if (text === undefined) {
      text = textsOf(approval).map(textOf).join('\n').toLowerCase();
      prepared.set(approval, text);
    }
    return text.includes(sought);
  });
}
