import { persistedStore } from '@mobile/platform';

const store = persistedStore<'LCM_AUDITS'>('@auditmodule');

export default {
  ...store,
  async clear(type: string): Promise<void> {
    if (type === 'lcm' || type === 'all') await store.remove('LCM_AUDITS');
  },
};
