import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { formatDay, formatQuantity } from '@mobile/platform';
import { useState } from 'react';
import { useBrigade } from '../contexts/BrigadeProvider';
import { removeCollected } from '../entries/collected';
import { entryKey, without } from '../entries/entry-key';
import { changeInWords } from '../entries/in-words';
import { EntryCard } from './EntryCard';
import { RemovalModal } from './RemovalModal';

/** The expiry dates that the ERP has of the chosen product. Each can be removed. */
export function ValidityDates() {
  const { selectedProduct, setSelectedProduct, handleRemoveValidity } = useBrigade();
  /** The entry that the user is asked about. */
  const [held, setHeld] = useState<IBrigadeEntry>();
  const { listBrigade = [], weightVariable } = selectedProduct ?? {};

  async function remove(entry: IBrigadeEntry) {
    if (await handleRemoveValidity(entry)) {
      setSelectedProduct((now) => now && { ...now, listBrigade: without(now.listBrigade, entry) });
      removeCollected(entry);
    }
    setHeld(undefined);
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
            { label: 'Última modificação', value: changeInWords(entry, ' às ') },
          ]}
          remove={() => setHeld(entry)}
        />
      ))}
      <RemovalModal
        entry={held}
        remove={() => held && remove(held)}
        leave={() => setHeld(undefined)}
      />
    </>
  );
}
