import { persistedStore } from '@mobile/platform';

const store = persistedStore<'LCM_AUDITS'>('@auditmodule', { of: 'store' });

/** What the audits keep on the device. No screen of this app does: it is for modules that are built elsewhere. */
export default {
  ...store,
  async clear(type: string): Promise<void> {
    if (type === 'lcm' || type === 'all') await store.remove('LCM_AUDITS');
  },
};
