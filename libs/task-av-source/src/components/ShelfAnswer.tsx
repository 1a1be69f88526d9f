import { notify, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import { scrollIntoView, usePendingTaskWork, useTaskDraft, whileOpen } from '@mobile/task-kind';
import { XAlert, XButton, XCardDecision, XFooter, XModal, XTextArea } from '@team_tovi/kelpa';
import { useState } from 'react';
import { brigadeDate } from '../brigade-facts';
import {
  type Brigade,
  isComplete,
  SHORTEST_REASON,
  type ShelfCheck,
  UNANSWERED,
  withShelfCheck,
} from '../shelf-check';
import { adviceFor, isExpired } from '../validity';
import type { IValidityAlert } from '../validity-alert';
import { writeBrigade } from '../write-brigade';
import { BrigadeModal } from './BrigadeModal';

interface ShelfAnswerProps {
  task: IValidityAlert;
  product?: IProduct;
  isProductLoading?: boolean;
  store?: Partial<IStore>;
  close(answered: IValidityAlert, note?: string): Promise<boolean>;
}

/**
 * Asks whether the product is on its shelf. In stores with SAP, the user may also count how many of its units have the
 * expiry date of the alert. That count (a "brigade") goes to the ERP before the alert is closed.
 */
export function ShelfAnswer(props: ShelfAnswerProps) {
  const { task, product, isProductLoading, store, close } = props;
  const { userAD } = useProfile();
  const [check, setCheck] = useTaskDraft<ShelfCheck>(task, 'shelf', UNANSWERED);
  const [written, setWritten] = usePendingTaskWork<Brigade | undefined>(task, 'brigade', undefined);
  const [asked, setAsked] = useState<'brigade' | 'confirmation'>();
  const change = (part: Partial<ShelfCheck>) => setCheck((before) => ({ ...before, ...part }));
  // A second tap on the same answer takes it back.
  const answer = (given: boolean) =>
    setCheck((before) => ({
      ...before,
      isOnShelf: before.isOnShelf === given ? undefined : given,
    }));

  const { isOnShelf, justification } = check;
  const { quantity } = written ?? check;
  const hasExpired = isExpired(task);
  const countsUnits = isOnShelf === true && store?.erp === 'sap';
  const isReady = isComplete(task, check);

  const finish = (brigade = written) =>
    close(withShelfCheck(task, check, brigade), brigade?.message);

  async function countAndFinish() {
    // The ERP took the count at an earlier try. Only the alert is still to be closed.
    if (written) return finish();
    const answer = await withOverlay('Criando brigada...', () =>
      whileOpen(task, async () => ({
        message: await writeBrigade({ task, quantity, product, store: store?.id, userAD }),
      })),
    );
    if (!answer) return;
    const { message } = answer;
    if (message === undefined) return notify('error', 'Erro ao criar a brigada de validade.');
    const brigade = { quantity, message };
    setWritten(brigade);
    return finish(brigade);
  }
  return (
    <>
      {hasExpired ? (
        <XCardDecision
          label="O produto já foi retirado da gôndola?"
          answer={isOnShelf === undefined ? null : !isOnShelf}
          onAffirmative={() => answer(false)}
          onNegative={() => answer(true)}
        />
      ) : (
        <XCardDecision
          label="O produto se encontra na gôndola ?"
          answer={isOnShelf ?? null}
          onAffirmative={() => answer(true)}
          onNegative={() => answer(false)}
        />
      )}
      {/* Only a new element is brought into sight, so the key makes one for each answer. */}
      <div key={String(isOnShelf)} ref={isOnShelf === undefined ? undefined : scrollIntoView}>
        {isOnShelf && hasExpired && (
          <XTextArea
            label="Escreva o motivo"
            placeholder="Explique aqui"
            caption={`Mínimo de ${SHORTEST_REASON} caracteres`}
            required
            maxLength={200}
            value={justification}
            onChange={({ target }) => change({ justification: target.value })}
          />
        )}
        {countsUnits && !hasExpired && <XAlert type="info" title={adviceFor(task)} />}
        {isOnShelf === false && (
          <XAlert type="info" title="Verificar se o produto está exposto em outra área" />
        )}
      </div>
      <XFooter>
        {countsUnits && (
          <XButton
            text={
              brigadeDate(task, product)
                ? 'Incluir em uma nova brigada e finalizar'
                : 'Criar brigada e finalizar'
            }
            type="solid"
            size="xl"
            disabled={!isReady}
            // A count can be sent only with the product's data. The alert itself doesn't have them all.
            loading={isProductLoading && !written}
            onClick={() => setAsked('brigade')}
          />
        )}
        <XButton
          text="Finalizar"
          type={countsUnits ? 'outline' : 'solid'}
          size="xl"
          disabled={!isReady}
          onClick={() => setAsked('confirmation')}
        />
      </XFooter>
      <BrigadeModal
        visible={asked === 'brigade'}
        task={task}
        quantity={quantity}
        isWritten={written !== undefined}
        setQuantity={(quantity) => change({ quantity })}
        confirm={countAndFinish}
        leave={() => setAsked(undefined)}
      />
      <XModal
        visible={asked === 'confirmation'}
        title="Deseja finalizar esse alerta ?"
        subtitle="Ao confirmar o alerta será tratado."
        actions={[{ key: 'finalizar', text: 'Finalizar', type: 'solid' }]}
        onActionClick={() => finish()}
        onClose={() => setAsked(undefined)}
      />
    </>
  );
}
