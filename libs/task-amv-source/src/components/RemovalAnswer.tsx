import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import { formatQuantity, isWeighed, quantityKind } from '@mobile/platform';
import { scrollIntoView, usePendingTaskWork, useTaskDraft } from '@mobile/task-kind';
import {
  XAlert,
  XButton,
  XCardCounter,
  XCardDecision,
  XFooter,
  XGroupCheckBox,
  XText,
  XTextArea,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import type { IExpiredGoods } from '../expired-goods';
import {
  isComplete,
  MIN_REASON_LENGTH,
  type MovementStatus,
  type Removal,
  toggleAnswer,
  UNANSWERED,
  withRemoval,
} from '../removal';
import { ConfirmRemoval } from './ConfirmRemoval';
import { MovementCard } from './MovementCard';
import styles from './RemovalAnswer.module.css';

/** Five digits, as in the other fields for pieces and weights. */
const MAX_QUANTITY = 99_999;
/** "rg" is the code of restocking tasks. */
const RESTOCKING_OPTIONS = [{ label: 'Solicitar Reabastecimento', value: 'rg' }];

interface RemovalAnswerProps {
  task: IExpiredGoods;
  product?: IProduct;
  store?: Partial<IStore>;
  finishTask(answered: IExpiredGoods): Promise<boolean>;
}

/** Whether the product has left the shelf, what became of it, and what else is to be done. */
export function RemovalAnswer({ task, product, store, finishTask }: RemovalAnswerProps) {
  /** Leaving the page ends drafts, but not this: who comes back must not write the goods off again. */
  const [movement, setMovement] = usePendingTaskWork<MovementStatus>(task, 'movement', undefined);
  const [removal, setRemoval] = useTaskDraft(task, 'removal', UNANSWERED);
  const [isConfirming, setConfirming] = useState(false);
  const change = (part: Partial<Removal>) => setRemoval((before) => ({ ...before, ...part }));
  const { wasRemoved, quantity, justification, asksRestocking } = removal;
  const unit = { weightVariable: product?.weightVariable, unit: task.unit };
  return (
    <>
      <XCardDecision
        label="O produto foi removido da gôndola?"
        answer={wasRemoved ?? null}
        onAffirmative={() => setRemoval((before) => toggleAnswer(before, true))}
        onNegative={() => setRemoval((before) => toggleAnswer(before, false))}
      >
        {wasRemoved !== undefined && (
          // Only a new element is brought into sight, so the key makes one for each answer.
          <div key={String(wasRemoved)} ref={scrollIntoView}>
            {wasRemoved ? (
              <XCardCounter
                className={styles.quantity}
                title="Informe a quantidade removida"
                editable
                min={0}
                max={MAX_QUANTITY}
                decimals={quantityKind(isWeighed(unit)).maxDecimals}
                count={quantity}
                onChange={(typed) => change({ quantity: typed })}
              />
            ) : (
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
          </div>
        )}
      </XCardDecision>
      {wasRemoved && (
        <XAlert type="info" title="Verificar se o produto está exposto em outra área" />
      )}
      <XText weight="bold">{quantity > 0 ? 'Ações' : 'Ação'}</XText>
      {quantity > 0 && (
        <MovementCard
          task={task}
          quantity={quantity}
          amountText={formatQuantity(quantity, unit)}
          storeId={store?.id}
          movement={movement}
          setMovement={setMovement}
        />
      )}
      <XGroupCheckBox
        options={RESTOCKING_OPTIONS}
        value={asksRestocking ? ['rg'] : []}
        onChange={(checked) => change({ asksRestocking: checked.length > 0 })}
      />
      <XFooter>
        <XButton
          text={asksRestocking ? 'Finalizar e criar reabastecimento' : 'Finalizar'}
          type="solid"
          size="xl"
          disabled={!isComplete(removal)}
          onClick={() => setConfirming(true)}
        />
      </XFooter>
      <ConfirmRemoval
        visible={isConfirming}
        task={task}
        product={product}
        removal={removal}
        movement={movement}
        onConfirm={() => finishTask(withRemoval(task, removal, movement))}
        onClose={() => setConfirming(false)}
      />
    </>
  );
}
