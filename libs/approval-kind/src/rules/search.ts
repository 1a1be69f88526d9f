import { textOf } from './formats';

/** As it is typed: amounts are written with a blank that no keyboard has. */
const typed = (text: string) => text.toLowerCase().replaceAll('\u00a0', ' ');

/** One text for all that the search looks at in an approval; a line each, which nobody can type. */
const prepared = new WeakMap<object, string>();

export function searchApprovals<Approval extends object>(
  approvals: readonly Approval[],
  search: string,
  textsOf: (approval: Approval) => unknown[],
): readonly Approval[] {
  if (!search) return approvals;
  const sought = typed(search);
  return approvals.filter((approval) => {
    let text = prepared.get(approval);
    if (text === undefined) {
      text = typed(textsOf(approval).map(textOf).join('\n'));
      prepared.set(approval, text);
    }
    return text.includes(sought);
  });
}
