import { jsonKey } from '@mobile/platform';

const failed = jsonKey<string[]>('@approvalFailures', [], { owner: 'person', isCached: true });

/** Remembers the kinds whose service failed when it was last asked. Their lists may be empty though something waits. */
export const failedRefreshes = {
  has: async (kind: string): Promise<boolean> => (await failed.read()).includes(kind),
  async note(kind: string, hasFailed: boolean): Promise<void> {
    if ((await failedRefreshes.has(kind)) === hasFailed) return;
    await failed.change((kinds) => {
      const others = kinds.filter((it) => it !== kind);
      return hasFailed ? [...others, kind] : others;
    });
  },
};
