import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { XModal } from '@team_tovi/kelpa';
import { entryInWords } from '../entries/in-words';

interface RemovalModalProps {
  /** The entry to remove. The dialog is closed without one. */
  entry?: IBrigadeEntry;
  remove(): void;
  /** The user closes the dialog, and the entry stays. */
  leave(): void;
}

/** Asks before an expiry date is removed. */
export const RemovalModal = ({ entry, remove, leave }: RemovalModalProps) => (
  <XModal
    visible={entry !== undefined}
    title="Tem certeza de que deseja remover a data de validade?"
    subtitle={entry && entryInWords(entry)}
    actions={[{ key: 'remove', text: 'Sim, remover', type: 'solid' }]}
    onActionClick={remove}
    onClose={leave}
  />
);
