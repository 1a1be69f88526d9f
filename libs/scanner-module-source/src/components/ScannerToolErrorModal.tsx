import type { CodeType, IScanError } from '@mobile/feature-kit';
import { XModal, XText, XVSpace } from '@team_tovi/kelpa';

/** What stands before the code. */
const LABELS: Partial<Record<CodeType, string>> = {
  ean: 'EAN:',
  sku: 'SKU:',
  nf: 'Número da nota fiscal:',
  order: 'Número do pedido:',
  // Users know it without a colon.
  nfe: 'Código da nota fiscal',
};

const DESCRIPTION =
  'Não foi possível fazer a busca para o código de barras informado. Tente novamente.';

interface Props {
  showModalError: boolean;
  errorMsg?: IScanError;
  onCloseModalErrorHandler(): void;
  /** Called by "Repetir". Without it, the button only closes the dialog. */
  onRepeatHandler?(): void;
}

/** Says why nothing was found for a code, and lets the user try again. */
export function ScannerToolErrorModal(props: Props) {
  const { showModalError, errorMsg, onCloseModalErrorHandler } = props;
  const { onRepeatHandler = onCloseModalErrorHandler } = props;
  const { title, description, type, value } = errorMsg ?? {};
  return (
    <XModal
      visible={showModalError}
      size="auto"
      icon="alert-circle-outline"
      title={title || 'Ocorreu um erro'}
      subtitle={description || DESCRIPTION}
      actions={[{ key: 'accept', text: 'Repetir', type: 'solid' }]}
      onActionClick={onRepeatHandler}
      onClose={onCloseModalErrorHandler}
    >
      {type && value && (
        <>
          <XVSpace size="l" />
          <XText>
            {LABELS[type]} <strong>{value}</strong>
          </XText>
        </>
      )}
    </XModal>
  );
}
