import { createModule, fetchOnce } from '@mobile/feature-kit';
import type { BrigadeQuery } from './entries/fetch-entries';
import type { writeEntry } from './entries/write-entry';

/** Staff record the expiry dates of goods. The module of the validity alerts uses `shared`. */
const brigadeModule = createModule({
  path: '/tools/validity-brigade',
  load: () => import('./Flow'),
  shared: {
    /** Reads a product's expiry dates, and keeps them on the device. Gives nothing after a failure, and tells the user. */
    async updateBrigade(query: BrigadeQuery) {
      const { findOrUpdateBrigade: readBrigadeOrNotify } = await import(
        './entries/find-or-update-brigade'
      );
      return fetchOnce(
        { because: 'The dates are only kept on the device, for the list of this module' },
        (readFrom) => readBrigadeOrNotify(readFrom, query),
      );
    },
    /** Writes an expiry date to the ERP. */
    writeEntry: (async (entry) => {
      const { writeEntry } = await import('./entries/write-entry');
      return writeEntry(entry);
    }) satisfies typeof writeEntry,
  },
});

export default brigadeModule;
export const { Flow } = brigadeModule;
