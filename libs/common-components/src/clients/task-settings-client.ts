import { persistedStore } from '@mobile/platform';

const NAMES = ['AE_TASKS', 'APV_TASKS', 'AV_TASKS', 'EE_TASKS', 'RG_TASKS', 'MUH_TASKS'] as const;

const store = persistedStore<(typeof NAMES)[number]>('@taskmodule', { owner: 'person' });

/** Tasks kept on the device, for modules that are built elsewhere. */
export default {
  ...store,
  async clear(): Promise<void> {
    for (const name of NAMES) await store.remove(name);
  },
};
