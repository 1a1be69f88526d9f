import { useGoBack, VirtualList } from '@mobile/feature-kit';
import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { formatDay } from '@mobile/platform';
import { textTags } from '@mobile/task-kind';
import { XBody, XEmptyState, XHeader, XPage } from '@team_tovi/kelpa';
import { useCallback, useMemo, useState } from 'react';
import { EntryCard } from '../components/EntryCard';
import { RemovalModal } from '../components/RemovalModal';
import { useBrigade } from '../contexts/BrigadeProvider';
import { removeFromDevice, useCollected } from '../entries/collected';
import { entryKey } from '../entries/entry-key';
import { formatChangeTime, formatEntryQuantity } from '../entries/format-entry';

/** Lists all expiry dates of the store that this device has seen. */
export function CollectedItems() {
  const { store, handleRemoveValidity } = useBrigade();
  const storeId = store?.Loja.id;
  const collected = useCollected();
  const [entryToRemove, setEntryToRemove] = useState<IBrigadeEntry>();
  const entries = useMemo(
    () => collected.filter(({ LOJA }) => LOJA === storeId),
    [collected, storeId],
  );

  async function remove(entry: IBrigadeEntry) {
    setEntryToRemove(undefined);
    if (await handleRemoveValidity(entry)) removeFromDevice(entry);
  }
  const row = useCallback(
    (entry: IBrigadeEntry) => (
      <EntryCard
        title={entry.DESCMERCA}
        facts={[
          { label: 'Quantidade', value: formatEntryQuantity(entry) },
          { label: 'Validade', value: formatDay(entry.VALIDADE) },
          { label: 'Última Mod.', value: formatChangeTime(entry, ' ') },
        ]}
        remove={() => setEntryToRemove(entry)}
      />
    ),
    [],
  );
  return (
    <XPage>
      <XHeader title="Itens coletados" tags={textTags(storeId)} onBack={useGoBack()} />
      {entries.length > 0 ? (
        <XBody>
          <VirtualList
            items={entries}
            keyOf={entryKey}
            renderRow={row}
            estimatedHeight={160}
            gap={12}
          />
        </XBody>
      ) : (
        <XBody isFull>
          <XEmptyState type="up-to-date" title="Você não possui nenhum item coletado" centered />
        </XBody>
      )}
      <RemovalModal
        entry={entryToRemove}
        remove={() => entryToRemove && remove(entryToRemove)}
        onClose={() => setEntryToRemove(undefined)}
      />
    </XPage>
  );
}
