import type { IMonitoring } from './monitoring-record';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/**
 * Counts the checks in which not as much arrived as was sent. `path` names the group to look in ("ecommerce.sku_vtex");
 * without it the whole record counts.
 */
export function countMismatchedFields(monitoring: IMonitoring | undefined, path?: string): number {
  const members = path?.split('.') ?? [];
  return countMismatches(
    members.reduce<unknown>(
      (group, name) => (isRecord(group) ? group[name] : undefined),
      monitoring,
    ),
  );
}

function countMismatches(group: unknown): number {
  if (!isRecord(group)) return 0;
  return Object.values(group)
    .filter(isRecord)
    .reduce((count, member) => count + (isMismatch(member) ? 1 : 0) + countMismatches(member), 0);
}

const isMismatch = ({ data }: Record<string, unknown>) =>
  isRecord(data) && data.sended !== data.received;
