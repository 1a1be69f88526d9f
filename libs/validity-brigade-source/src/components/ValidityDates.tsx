import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { formatDay, formatQuantity } from '@mobile/platform';
import { useState } from 'react';
import { useBrigade } from '../contexts/BrigadeProvider';
import { removeFromDevice } from '../entries/collected';
import { entryKey, withoutEntry } from '../entries/entry-key';
import { formatChangeTime } from '../entries/format-entry';
import { EntryCard } from './EntryCard';
import { RemovalModal } from './RemovalModal';

/** The expiry dates that the ERP has of the chosen product. */
export function ValidityDates() {
  const { selectedProduct, setSelectedProduct, handleRemoveValidity } = useBrigade();
  const [entryToRemove, setEntryToRemove] = useState<IBrigadeEntry>();
  const { listBrigade = [], weightVariable } = selectedProduct ?? {};

  async function remove(entry: IBrigadeEntry) {
    if (await handleRemoveValidity(entry)) {
      setSelectedProduct(
        (now) => now && { ...now, listBrigade: withoutEntry(now.listBrigade, entry) },
      );
      removeFromDevice(entry);
    }
    setEntryToRemove(undefined);
  }
  return (
    <>
      {listBrigade.map((entry) => (
        <EntryCard
          key={entryKey(entry)}
          title="Data de Validade"
          facts={[
            { label: 'Quantidade', value: formatQuantity(entry.QUANTIDADE, { weightVariable }) },
            { label: 'Validade', value: formatDay(entry.VALIDADE) },
            { label: 'Última modificação', value: formatChangeTime(entry, ' às ') },
          ]}
          remove={() => setEntryToRemove(entry)}
        />
      ))}
      <RemovalModal
        entry={entryToRemove}
        remove={() => entryToRemove && remove(entryToRemove)}
        onClose={() => setEntryToRemove(undefined)}
      />
    </>
  );
}
