import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { XModal } from '@team_tovi/kelpa';
import { describeEntry } from '../entries/format-entry';

interface RemovalModalProps {
  /** Without one, the dialog is closed. */
  entry?: IBrigadeEntry;
  remove(): void;
  /** The user closes the dialog, and the entry stays. */
  onClose(): void;
}

export const RemovalModal = ({ entry, remove, onClose }: RemovalModalProps) => (
  <XModal
    visible={entry !== undefined}
    title="Tem certeza de que deseja remover a data de validade?"
    subtitle={entry && describeEntry(entry)}
    actions={[{ key: 'remove', text: 'Sim, remover', type: 'solid' }]}
    onActionClick={remove}
    onClose={onClose}
  />
);
