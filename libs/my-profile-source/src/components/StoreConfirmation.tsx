import type { ISelectedStore } from '@mobile/ondra-br-common-components';
import storefront from '@phosphor-icons/core/duotone/storefront-duotone.svg?url';
import { XModal, XText } from '@team_tovi/kelpa';
import { Picture } from './Picture';
import styles from './StoreConfirmation.module.css';
import { storeLabel } from './StoreSelector';

interface StoreConfirmationProps {
  /** The tapped store. Without one the dialog is closed. */
  store?: ISelectedStore;
  isSaving: boolean;
  onClose(): void;
  onConfirm(): void;
}

/** Asks whether to work in this store from now on. */
export function StoreConfirmation({ store, isSaving, onClose, onConfirm }: StoreConfirmationProps) {
  return (
    <XModal
      visible={store !== undefined}
      size="auto"
      actions={[
        { key: 'select', text: 'Sim, selecione esta loja', type: 'solid', disabled: isSaving },
      ]}
      onActionClick={onConfirm}
      onClose={onClose}
    >
      <div className={styles.question}>
        <Picture src={storefront} alt="Deseja selecionar ?" />
        <XText fontSize={8} weight="bold" textAlign="center">
          Deseja confirmar a seleção da loja?
        </XText>
        <XText textAlign="center">A loja escolhida é {store && storeLabel(store)}</XText>
      </div>
    </XModal>
  );
}
