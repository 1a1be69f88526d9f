import { notify, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import { ifStillOpen, scrollIntoView, usePendingTaskWork, useTaskDraft } from '@mobile/task-kind';
import { XAlert, XButton, XCardDecision, XFooter, XModal, XTextArea } from '@team_tovi/kelpa';
import { useState } from 'react';
import { getBrigadeDate, keepsBrigades } from '../brigade-facts';
import {
  isComplete,
  MIN_REASON_LENGTH,
  type SentBrigade,
  type ShelfCheck,
  UNANSWERED,
  withShelfCheck,
} from '../shelf-check';
import { getExpiryAdvice, isExpired } from '../validity';
import type { IValidityAlert } from '../validity-alert';
import { writeBrigade } from '../write-brigade';
import { BrigadeModal } from './BrigadeModal';

interface ShelfAnswerProps {
  task: IValidityAlert;
  product?: IProduct;
  isProductLoading?: boolean;
  store?: Partial<IStore>;
  finishTask(answered: IValidityAlert, brigadeMessage?: string): Promise<boolean>;
}

/**
 * Asks whether the product is on its shelf. In stores with SAP, the user also gets advice, and may count the units with
 * the alert's expiry date. That count (a "brigade") goes to the ERP before the alert is closed.
 */
export function ShelfAnswer(props: ShelfAnswerProps) {
  const { task, product, isProductLoading, store, finishTask } = props;
  const { userAD } = useProfile();
  const [check, setCheck] = useTaskDraft<ShelfCheck>(task, 'shelf', UNANSWERED);
  // Unlike the draft, it stays when the user leaves the page: the ERP has this count, and must not get it twice.
  const [sentBrigade, setSentBrigade] = usePendingTaskWork<SentBrigade | undefined>(
    task,
    'brigade',
    undefined,
  );
  const [openDialog, setOpenDialog] = useState<'brigade' | 'confirmation'>();
  const change = (part: Partial<ShelfCheck>) => setCheck((before) => ({ ...before, ...part }));
  // A second tap on the same answer takes it back.
  const toggleAnswer = (given: boolean) =>
    setCheck((before) => ({
      ...before,
      isOnShelf: before.isOnShelf === given ? undefined : given,
    }));

  const { isOnShelf, justification } = check;
  const { quantity } = sentBrigade ?? check;
  const hasExpired = isExpired(task);
  const countsUnits = isOnShelf === true && keepsBrigades(store);
  const isReady = isComplete(task, check);
  const hasEarlierBrigade = getBrigadeDate(task, product) !== undefined;

  const finish = (brigade = sentBrigade) =>
    finishTask(withShelfCheck(task, check, brigade), brigade?.message);

  async function sendBrigadeAndFinish() {
    // The ERP has the count. Only the alert is still to be closed.
    if (sentBrigade) return finish();
    const answer = await withOverlay('Criando brigada...', () =>
      ifStillOpen(task, async () => ({
        message: await writeBrigade({ task, quantity, product, store: store?.id, userAD }),
      })),
    );
    if (!answer) return;
    const { message } = answer;
    // If no answer came, the next try first looks whether the ERP has this count.
    if (message === undefined) return notify('error', 'Erro ao criar a brigada de validade.');
    const brigade = { quantity, message };
    setSentBrigade(brigade);
    return finish(brigade);
  }
  return (
    <>
      {hasExpired ? (
        <XCardDecision
          label="O produto já foi retirado da gôndola?"
          answer={isOnShelf === undefined ? null : !isOnShelf}
          onAffirmative={() => toggleAnswer(false)}
          onNegative={() => toggleAnswer(true)}
        />
      ) : (
        <XCardDecision
          label="O produto se encontra na gôndola ?"
          answer={isOnShelf ?? null}
          onAffirmative={() => toggleAnswer(true)}
          onNegative={() => toggleAnswer(false)}
        />
      )}
      {/* Only a new element is brought into sight, so the key makes one for each answer. */}
      <div key={String(isOnShelf)} ref={isOnShelf === undefined ? undefined : scrollIntoView}>
        {isOnShelf && hasExpired && (
          <XTextArea
            label="Escreva o motivo"
            placeholder="Explique aqui"
            caption={`Mínimo de ${MIN_REASON_LENGTH} caracteres`}
            required
            maxLength={200}
            value={justification}
            onChange={({ target }) => change({ justification: target.value })}
          />
        )}
        {countsUnits && !hasExpired && <XAlert type="info" title={getExpiryAdvice(task)} />}
        {isOnShelf === false && (
          <XAlert type="info" title="Verificar se o produto está exposto em outra área" />
        )}
      </div>
      <XFooter>
        {countsUnits && (
          <XButton
            text={
              hasEarlierBrigade
                ? 'Incluir em uma nova brigada e finalizar'
                : 'Criar brigada e finalizar'
            }
            type="solid"
            size="xl"
            disabled={!isReady}
            // A count needs the product's data, which the alert lacks in part.
            loading={isProductLoading && !sentBrigade}
            onClick={() => setOpenDialog('brigade')}
          />
        )}
        <XButton
          text="Finalizar"
          type={countsUnits ? 'outline' : 'solid'}
          size="xl"
          disabled={!isReady}
          onClick={() => setOpenDialog('confirmation')}
        />
      </XFooter>
      <BrigadeModal
        visible={openDialog === 'brigade'}
        task={task}
        quantity={quantity}
        isSent={sentBrigade !== undefined}
        setQuantity={(quantity) => change({ quantity })}
        onConfirm={sendBrigadeAndFinish}
        onClose={() => setOpenDialog(undefined)}
      />
      <XModal
        visible={openDialog === 'confirmation'}
        title="Deseja finalizar esse alerta ?"
        subtitle="Ao confirmar o alerta será tratado."
        actions={[{ key: 'finalizar', text: 'Finalizar', type: 'solid' }]}
        onActionClick={() => finish()}
        onClose={() => setOpenDialog(undefined)}
      />
    </>
  );
}
