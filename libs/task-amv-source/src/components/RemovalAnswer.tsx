import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import { isWeighed, quantityKind } from '@mobile/platform';
import { bringIntoSight, useTaskDraft } from '@mobile/task-kind';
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
import { useEffect, useEffectEvent, useState } from 'react';
import type { IExpiredGoods } from '../expired-goods';
import {
  answer,
  isComplete,
  type Movement,
  NOT_MOVED,
  type Removal,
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
  const [movement, setMovement] = useTaskDraft<Movement>(task, 'movement', NOT_MOVED);
  // Who leaves the alert and comes back may have more to move; an app that was ended has not been left.
  const leave = useEffectEvent(() => {
    if (movement.state === 'created') setMovement(NOT_MOVED);
  });
  useEffect(() => () => leave(), []);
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
          state={movement.state}
          setState={(state) => setMovement({ state })}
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
