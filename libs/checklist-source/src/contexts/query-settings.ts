import type { QueryFunctionContext } from '@tanstack/react-query';

export const SUMMARY_QUERY = 'loadChecklistSummary2';
export const CHECKLIST_QUERY = 'loadChecklist';
export const DAY_QUERY = 'loadStoreDay';

/** The device's own copies answer without a line; and a failure is the function's affair, not a reason to ask again. */
export const ALWAYS = { networkMode: 'always', retry: false } as const;

/** A run that is asked for while one is under way joins it. */
export const JOIN = { cancelRefetch: false };

/** Shows what the device has until the first answer comes, for which a weak line may take a minute. */
export async function showFirst<Data>(
  { client, queryKey }: QueryFunctionContext,
  read: () => Promise<Data | undefined>,
): Promise<void> {
  if (client.getQueryData(queryKey) !== undefined) return;
  const kept = await read();
  if (kept) client.setQueryData(queryKey, kept);
}
