import { createModule } from '@mobile/feature-kit';
import type { findOrUpdateBrigade } from './entries/find-or-update-brigade';
import type { writeEntry } from './entries/write-entry';

const brigadeModule = createModule({
  path: '/tools/validity-brigade',
  load: () => import('./Flow'),
  shared: {
    /** Reads a product's expiry dates from the ERP, and keeps them on the device. */
    updateBrigade: (async (code) => {
      const { findOrUpdateBrigade } = await import('./entries/find-or-update-brigade');
      return findOrUpdateBrigade(code);
    }) satisfies typeof findOrUpdateBrigade,
    /** Writes one to the ERP. */
    writeEntry: (async (entry) => {
      const { writeEntry } = await import('./entries/write-entry');
      return writeEntry(entry);
    }) satisfies typeof writeEntry,
  },
});

export default brigadeModule;
export const { Flow } = brigadeModule;
