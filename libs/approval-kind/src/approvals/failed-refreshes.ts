import { jsonKey } from '@mobile/platform';

const failed = jsonKey<string[]>('@approvalFailures', [], {
  owner: 'person',
  isCachedInMemory: true,
});

/**
 * Remembers the kinds whose service failed when it was last asked, by the keys of their lists. These may be empty though
 * something waits.
 */
export const failedRefreshes = {
  has: async (cacheKey: string): Promise<boolean> => (await failed.read()).includes(cacheKey),
  async note(cacheKey: string, hasFailed: boolean): Promise<void> {
    if ((await failedRefreshes.has(cacheKey)) === hasFailed) return;
    await failed.change((keys) => {
      const others = keys.filter((it) => it !== cacheKey);
      return hasFailed ? [...others, cacheKey] : others;
    });
  },
};
