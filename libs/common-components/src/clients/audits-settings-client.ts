import { persistedStore } from '@mobile/platform';

const store = persistedStore<'LCM_AUDITS'>('@auditmodule', { owner: 'store' });

/** For modules that are built elsewhere, whose audits keep their entries here on the device. */
export default {
  ...store,
  async clear(type: string): Promise<void> {
    if (type === 'lcm' || type === 'all') await store.remove('LCM_AUDITS');
  },
};
