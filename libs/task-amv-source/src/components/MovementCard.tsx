import {
  findDestinations,
  type MovementChoice,
  movementLine,
  sendMovement,
} from '@mobile/goods-movement';
import { useProfile } from '@mobile/my-profile-source';
import { XCard } from '@team_tovi/kelpa';
import { useState } from 'react';
import type { IExpiredGoods } from '../expired-goods';
import type { Movement } from '../removal';
import { MovementModal } from './MovementModal';

interface MovementCardProps {
  task: IExpiredGoods;
  quantity: number;
  storeId?: string;
  state: Movement['state'];
  /** Settles once the device has it. */
  setState(state: Movement['state']): Promise<void>;
}

type Destinations = Awaited<ReturnType<typeof findDestinations>>;

const NOTHING_CHOSEN: MovementChoice = { destination: '', deposit: '', motive: '' };
const STATES = { created: 'Criado', sending: 'Sem resposta do ERP' };

/** Writes what was removed off in the ERP, once. */
export function MovementCard({ task, quantity, storeId, state, setState }: MovementCardProps) {
  const { userAD, handleAnalytics } = useProfile();
  const [destinations, setDestinations] = useState<Destinations>();
  const [choice, setChoice] = useState(NOTHING_CHOSEN);
  const [isOpen, setOpen] = useState(false);

  async function open() {
    if (state === 'created' || !storeId) return;
    const known = destinations ?? (await findDestinations(storeId));
    setDestinations(known);
    setOpen(known !== undefined);
  }

  async function create() {
    setOpen(false);
    if (!storeId || !userAD) return;
    const { ean, sku } = task;
    const by = { quantity: quantity.toFixed(3), login: userAD.toUpperCase(), storeId };
    await setState('sending');
    const outcome = await sendMovement([movementLine({ ean, sku, ...choice, ...by })]);
    void setState(outcome === 'unknown' ? 'sending' : outcome === 'created' ? outcome : undefined);
    if (outcome !== 'created') return;
    handleAnalytics('QID_MOVEMENT_CREATED');
    setChoice(NOTHING_CHOSEN);
  }
  return (
    <>
      <XCard
        title="Lançamento de QID"
        description={state && STATES[state]}
        state={state === 'created' ? 'check' : undefined}
        onClick={open}
      />
      {destinations && (
        <MovementModal
          visible={isOpen}
          task={task}
          mayBeSent={state === 'sending'}
          destinations={destinations}
          choice={choice}
          setChoice={setChoice}
          create={create}
          leave={() => setOpen(false)}
        />
      )}
    </>
  );
}
