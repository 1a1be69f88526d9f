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
  /**
   * How much the ERP has written off. A "yes" begins with it. Leaving the page ends drafts, but not this: who comes
   * back must not write it off again.
   */
  const [writtenOff, setWrittenOff] = usePendingTaskWork(task, 'written', 0);
  /** A goods movement got no answer: the ERP may have it. */
  const [isMovementUnanswered, setMovementUnanswered] = usePendingTaskWork(task, 'movement', false);
  const [removal, setRemoval] = useTaskDraft<Removal>(
    task,
    'removal',
    writtenOff > 0 ? toggleAnswer(UNANSWERED, { isYes: true, writtenOff }) : UNANSWERED,
  );
  const [isConfirming, setConfirming] = useState(false);
  const change = (part: Partial<Removal>) => setRemoval((before) => ({ ...before, ...part }));
  const { wasRemoved, quantity, justification, asksRestocking } = removal;
  const unit = { weightVariable: product?.weightVariable, unit: task.unit };
  /** Below 0, less is entered than was written off, which `isComplete` refuses. */
  const leftToWriteOff = Number((quantity - writtenOff).toFixed(3));
  const isAllWrittenOff = writtenOff > 0 && leftToWriteOff <= 0;
  // Once all is written off, nothing more may be sent, even if a movement got no answer.
  const movement: MovementStatus = isAllWrittenOff
    ? 'created'
    : isMovementUnanswered
      ? 'unknown'
      : undefined;
  return (
    <>
      <XCardDecision
        label="O produto foi removido da gôndola?"
        answer={wasRemoved ?? null}
        onAffirmative={() =>
          setRemoval((before) => toggleAnswer(before, { isYes: true, writtenOff }))
        }
        onNegative={() =>
          setRemoval((before) => toggleAnswer(before, { isYes: false, writtenOff }))
        }
      >
        {wasRemoved !== undefined && (
          // Only a new element is brought into sight, so the key makes one for each answer.
          <div key={String(wasRemoved)} ref={scrollIntoView}>
            {wasRemoved ? (
              <XCardCounter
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
      {writtenOff > 0 && (leftToWriteOff !== 0 || isMovementUnanswered) && (
        <XAlert type="warning" title={`O ERP já baixou ${formatQuantity(writtenOff, unit)}`}>
          {leftToWriteOff < 0
            ? 'Para finalizar, informe que essa quantidade foi removida.'
            : isMovementUnanswered
              ? 'Um envio ficou sem resposta: confira no ERP quanto foi baixado ao todo.'
              : `Lance também o restante, ${formatQuantity(leftToWriteOff, unit)}, ou volte à quantidade baixada.`}
        </XAlert>
      )}
      {wasRemoved && (
        <XAlert type="info" title="Verificar se o produto está exposto em outra área" />
      )}
      <XText weight="bold">{quantity > 0 ? 'Ações' : 'Ação'}</XText>
      {quantity > 0 && (
        <MovementCard
          task={task}
          quantity={leftToWriteOff}
          amountText={formatQuantity(leftToWriteOff, unit)}
          storeId={store?.id}
          movement={movement}
          beforeSend={() => setMovementUnanswered(true)}
          afterSend={(outcome) => {
            if (!outcome) return; // nothing was sent
            if (outcome === 'created') setWrittenOff(quantity);
            // `isMovementUnanswered` is from before this movement: an earlier one may have got no answer.
            if (outcome !== 'unknown') setMovementUnanswered(isMovementUnanswered);
          }}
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
          disabled={!isComplete(removal, { writtenOff, movement })}
          onClick={() => setConfirming(true)}
        />
      </XFooter>
      <ConfirmRemoval
        visible={isConfirming}
        task={task}
        product={product}
        removal={removal}
        movement={movement}
        onConfirm={() => finishTask(withRemoval(task, removal, writtenOff))}
        onClose={() => setConfirming(false)}
      />
    </>
  );
}
