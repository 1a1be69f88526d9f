import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import { isWeighed, quantityKind } from '@mobile/platform';
import { bringIntoSight, useTaskDebt, useTaskDraft } from '@mobile/task-kind';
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

const MOST = 99_999;
const RESTOCKING = [{ label: 'Solicitar Reabastecimento', value: 'rg' }];

interface RemovalAnswerProps {
  task: IExpiredGoods;
  product?: IProduct;
  store?: Partial<IStore>;
  close(answered: IExpiredGoods): Promise<boolean>;
}

/** Whether the product has left the shelf, what became of it, and what else is to be done. */
export function RemovalAnswer({ task, product, store, close }: RemovalAnswerProps) {
  const [removal, setRemoval] = useTaskDraft<Removal>(task, 'removal', UNANSWERED);
  // Who leaves the alert and comes back may have more to move; an app that was ended has not been left.
  const [isMoved, setMoved] = useTaskDraft(task, 'moved', false);
  const [isUnclear, setUnclear] = useTaskDebt(task, 'movement', false);
  const movement: Movement = isMoved ? 'created' : isUnclear ? 'unclear' : undefined;
  const [isConfirming, setConfirming] = useState(false);
  const change = (part: Partial<Removal>) => setRemoval((before) => ({ ...before, ...part }));
  const { wasRemoved, quantity, justification, asksRestocking } = removal;
  const counted = quantityKind(
    isWeighed({ weightVariable: product?.weightVariable, unit: task.unit }),
  );
  return (
    <>
      <XCardDecision
        label="O produto foi removido da gôndola?"
        answer={wasRemoved ?? null}
        onAffirmative={() => setRemoval((before) => answer(before, true))}
        onNegative={() => setRemoval((before) => answer(before, false))}
      >
        {wasRemoved !== undefined && (
          <div key={String(wasRemoved)} ref={bringIntoSight}>
            {wasRemoved ? (
              <XCardCounter
                title="Informe a quantidade removida"
                editable
                min={0}
                max={MOST}
                decimals={counted.decimals}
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
      {wasRemoved && (
        <XAlert type="info" title="Verificar se o produto está exposto em outra área" />
      )}
      <XText weight="bold">{quantity > 0 ? 'Ações' : 'Ação'}</XText>
      {quantity > 0 && (
        <MovementCard
          task={task}
          quantity={quantity}
          storeId={store?.id}
          movement={movement}
          begin={() => setUnclear(true)}
          end={(outcome) => {
            if (outcome === 'created') setMoved(true);
            // What became of an earlier one is as unclear as before.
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
        confirm={() => close(withRemoval(task, removal, movement))}
        leave={() => setConfirming(false)}
      />
    </>
  );
}
