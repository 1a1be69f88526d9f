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
  answer,
  isComplete,
  type Movement,
  type Removal,
  SHORTEST_REASON,
  UNANSWERED,
  withRemoval,
} from '../removal';
import { ConfirmRemoval } from './ConfirmRemoval';
import { MovementCard } from './MovementCard';

const MAX_QUANTITY = 99_999;
/** "rg" is the code of restocking tasks. */
const RESTOCKING = [{ label: 'Solicitar Reabastecimento', value: 'rg' }];

interface RemovalAnswerProps {
  task: IExpiredGoods;
  product?: IProduct;
  store?: Partial<IStore>;
  close(answered: IExpiredGoods): Promise<boolean>;
}

/** Whether the product has left the shelf, what became of it, and what else is to be done. */
export function RemovalAnswer({ task, product, store, close }: RemovalAnswerProps) {
  /**
   * How much the ERP has written off. The device remembers it, so that a user who comes back doesn't write it off
   * again.
   */
  const [written, setWritten] = usePendingTaskWork(task, 'written', 0);
  /** A goods movement was sent and got no answer: the ERP may have it. */
  const [isUnclear, setUnclear] = usePendingTaskWork(task, 'movement', false);
  const [removal, setRemoval] = useTaskDraft<Removal>(
    task,
    'removal',
    written > 0 ? answer(UNANSWERED, true, written) : UNANSWERED,
  );
  const [isConfirming, setConfirming] = useState(false);
  const change = (part: Partial<Removal>) => setRemoval((before) => ({ ...before, ...part }));
  const { wasRemoved, quantity, justification, asksRestocking } = removal;
  const unit = { weightVariable: product?.weightVariable, unit: task.unit };
  /** How much is still to be written off. Below 0, the ERP has written off more than the user has entered. */
  const rest = Number((quantity - written).toFixed(3));
  const isWritten = written > 0 && rest <= 0;
  const movement: Movement = isWritten ? 'created' : isUnclear ? 'unclear' : undefined;
  return (
    <>
      <XCardDecision
        label="O produto foi removido da gôndola?"
        answer={wasRemoved ?? null}
        onAffirmative={() => setRemoval((before) => answer(before, true, written))}
        onNegative={() => setRemoval((before) => answer(before, false, written))}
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
                decimals={quantityKind(isWeighed(unit)).decimals}
                count={quantity}
                onChange={(typed) => change({ quantity: typed })}
              />
            ) : (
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
          </div>
        )}
      </XCardDecision>
      {written > 0 && (rest !== 0 || isUnclear) && (
        <XAlert type="warning" title={`O ERP já baixou ${formatQuantity(written, unit)}`}>
          {rest < 0
            ? 'Para finalizar, informe que essa quantidade foi removida.'
            : isUnclear
              ? 'Um envio ficou sem resposta: confira no ERP quanto foi baixado ao todo.'
              : `Lance também o restante, ${formatQuantity(rest, unit)}, ou volte à quantidade baixada.`}
        </XAlert>
      )}
      {wasRemoved && (
        <XAlert type="info" title="Verificar se o produto está exposto em outra área" />
      )}
      <XText weight="bold">{quantity > 0 ? 'Ações' : 'Ação'}</XText>
      {quantity > 0 && (
        <MovementCard
          task={task}
          quantity={rest}
          amount={formatQuantity(rest, unit)}
          storeId={store?.id}
          movement={movement}
          begin={() => setUnclear(true)}
          end={(outcome) => {
            if (outcome === 'created') setWritten(quantity);
            // `begin` has noted a doubt about this movement, which has its answer now. `isUnclear` is the doubt from
            // before: an earlier movement may have got no answer.
            if (outcome && outcome !== 'unknown') setUnclear(isUnclear);
          }}
        />
      )}
      <XGroupCheckBox
        options={RESTOCKING}
        value={asksRestocking ? ['rg'] : []}
        onChange={(asked) => change({ asksRestocking: asked.length > 0 })}
      />
      <XFooter>
        <XButton
          text={asksRestocking ? 'Finalizar e criar reabastecimento' : 'Finalizar'}
          type="solid"
          size="xl"
          disabled={!isComplete(removal, written, movement)}
          onClick={() => setConfirming(true)}
        />
      </XFooter>
      <ConfirmRemoval
        visible={isConfirming}
        task={task}
        product={product}
        removal={removal}
        movement={movement}
        confirm={() => close(withRemoval(task, removal, written))}
        leave={() => setConfirming(false)}
      />
    </>
  );
}
