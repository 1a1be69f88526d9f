import {
  isDocument,
  LabelledValue,
  notify,
  useGoBack,
  useLeavePage,
  withOverlay,
} from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { capitalize } from '@mobile/ondra-br-common-components';
import { XAlert, XBody, XBox, XButton, XFooter, XHeader, XModal, XPage } from '@team_tovi/kelpa';
import { useState } from 'react';
import { exitFacts, invoiceFacts } from './invoice-facts';
import { ReceiverForm } from './ReceiverForm';
import { findPendingDelivery, type Receiver, registerExit } from './register-exit';
import { useInvoice } from './use-invoice';

const renderRows = (facts: [string, string][]) =>
  facts.map(([label, value]) => (
    <LabelledValue key={label} label={label}>
      {value}
    </LabelledValue>
  ));

export function Home() {
  const { store, userAD, handleAnalytics } = useProfile();
  const leave = useLeavePage();
  const nfe = useInvoice();
  const subject = nfe && { storeId: store?.Loja.id ?? '', subject: nfe.I_ACESS_KEY };
  // An earlier try may have let the goods go without recording their receiver, who is then still to be recorded.
  const pendingDelivery = subject && findPendingDelivery(subject);
  const [receiver, setReceiver] = useState<Receiver>({ name: '', document: '' });
  const [isConfirming, setConfirming] = useState(false);

  /**
   * The page shows the exit that the ERP has, unless it is known to be that of an earlier try. After a missing answer it
   * may also be a colleague's, who has recorded the receiver: then the form stands below it, and the user decides.
   */
  const hasLeft = !pendingDelivery?.hasLeft && Boolean(nfe?.ET_CHECK_SAIDA?.length);
  /** The goods haven't left, or their receiver is still to be recorded. An answer without that list tells neither. */
  const isOpen = pendingDelivery !== undefined || nfe?.ET_CHECK_SAIDA?.length === 0;
  const canValidate = isOpen && receiver.name && isDocument(receiver.document);

  const validate = async () => {
    setConfirming(false);
    if (!nfe?.ET_HEADER?.[0] || !subject || !userAD) return;
    try {
      await withOverlay('Validando...', () => registerExit(subject, nfe, receiver, userAD));
    } catch (error) {
      console.error((error as Error).message);
      notify('error', 'Erro ao validar NF-e');
      return;
    }
    notify('success', 'Saída da nota validada com sucesso');
    handleAnalytics('VALIDATE_NFE_VALIDATED');
    leave();
  };
  return (
    <XPage>
      <XHeader title="Valida Nota Fiscal" onBack={useGoBack()} />
      <XBody>
        <XBox gap="m">
          {renderRows(invoiceFacts(nfe))}
          {nfe && hasLeft && (
            <>
              {renderRows([['Cliente', capitalize(nfe.ET_HEADER[0]?.NOME_PARCEIRO) ?? '']])}
              <XAlert type="info" title="Essa nota fiscal já teve saída">
                {pendingDelivery &&
                  'Falta registrar quem retirou a mercadoria, se outra pessoa da loja ainda não fez isso.'}
              </XAlert>
              {renderRows(exitFacts(nfe))}
            </>
          )}
          {(!hasLeft || pendingDelivery) && (
            <ReceiverForm
              receiver={receiver}
              onChange={(part) => setReceiver((before) => ({ ...before, ...part }))}
            />
          )}
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          text="Validar NF-e"
          type="solid"
          size="xl"
          disabled={!canValidate}
          onClick={() => setConfirming(true)}
        />
      </XFooter>
      <XModal
        visible={isConfirming}
        size="auto"
        title="Deseja confirmar a nota fiscal?"
        subtitle={
          pendingDelivery?.isSent
            ? 'Não houve resposta a um envio anterior: o recebedor já pode estar registrado. Confirme somente para registrar de novo.'
            : 'A nota fiscal será enviada para o ERP'
        }
        actions={[{ key: 'confirm', text: 'Confirmar', type: 'solid' }]}
        onActionClick={validate}
        onClose={() => setConfirming(false)}
      />
    </XPage>
  );
}
