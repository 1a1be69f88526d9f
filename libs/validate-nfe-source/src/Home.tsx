import {
  formDrafts,
  isDocument,
  LabelledValue,
  notify,
  useDraft,
  useGoBack,
  useNavigation,
  withOverlay,
} from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { capitalize } from '@mobile/ondra-br-common-components';
import { XAlert, XBody, XBox, XButton, XFooter, XHeader, XModal, XPage } from '@team_tovi/kelpa';
import { useState } from 'react';
import { exitFacts, invoiceFacts } from './invoice-facts';
import { ReceiverForm } from './ReceiverForm';
import { type Exit, type Receiver, registerExit } from './register-exit';
import { useInvoice } from './use-invoice';

interface Typed extends Receiver {
  /** How far an earlier try came: the receiver may still be to be recorded. */
  exit: Exit;
}

const BLANK: Typed = { name: '', document: '', exit: 'none' };

const lines = (facts: [string, string][]) =>
  facts.map(([label, value]) => (
    <LabelledValue key={label} label={label}>
      {value}
    </LabelledValue>
  ));

/** An invoice whose goods leave the store, and who takes them along. */
export function Home() {
  const { store, userAD, handleAnalytics } = useProfile();
  const { back } = useNavigation();
  const nfe = useInvoice();
  const subject = nfe?.I_ACESS_KEY;
  const storeId = store?.Loja.id ?? '';
  // Goods that have left need their receiver recorded, also by who comes back for that.
  const unrecorded = { storeId, subject: subject ?? '', form: 'unrecorded-exit' };
  const [typed, setTyped] = useDraft(
    subject ? { storeId, subject, form: 'invoice-exit' } : undefined,
    (formDrafts.find(unrecorded) as Typed | undefined) ?? BLANK,
  );
  const [isConfirming, setConfirming] = useState(false);

  const isOpen = typed.exit !== 'none' || nfe?.ET_CHECK_SAIDA?.length === 0;
  const hasLeft = !isOpen && Boolean(nfe?.ET_CHECK_SAIDA?.length);
  const canValidate = nfe && isOpen && typed.name && isDocument(typed.document);

  const validate = async () => {
    setConfirming(false);
    if (!nfe?.ET_HEADER?.[0] || !userAD) return;
    const { exit, isRecorded } = await withOverlay('Validando...', () =>
      registerExit(nfe, typed, userAD, typed.exit),
    );
    const left = isRecorded || exit === 'none' ? BLANK : { ...typed, exit };
    await formDrafts.keep(unrecorded, left, BLANK);
    setTyped(isRecorded ? BLANK : { ...typed, exit });
    if (!isRecorded) return notify('error', 'Erro ao validar NF-e');
    notify('success', 'Saída da nota validada com sucesso');
    handleAnalytics('VALIDATE_NFE_VALIDATED');
    void back();
  };
  return (
    <XPage>
      <XHeader title="Valida Nota Fiscal" onBack={useGoBack()} />
      <XBody>
        <XBox gap="m">
          {lines(invoiceFacts(nfe))}
          {nfe && hasLeft ? (
            <>
              {lines([['Cliente', capitalize(nfe.ET_HEADER[0]?.NOME_PARCEIRO) ?? '']])}
              <XAlert type="info" title="Essa nota fiscal já teve saída" />
              {lines(exitFacts(nfe))}
            </>
          ) : (
            <ReceiverForm
              receiver={typed}
              change={(part) => setTyped((before) => ({ ...before, ...part }))}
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
        subtitle="A nota fiscal será enviada para o ERP"
        actions={[{ key: 'confirm', text: 'Confirmar', type: 'solid' }]}
        onActionClick={validate}
        onClose={() => setConfirming(false)}
      />
    </XPage>
  );
}
