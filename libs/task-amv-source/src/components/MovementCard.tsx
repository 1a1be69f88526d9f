import { fetchOnce, withOverlay } from '@mobile/feature-kit';
import {
  fetchDestinations,
  type MovementChoice,
  movementLine,
  sendMovement,
} from '@mobile/goods-movement';
import { useProfile } from '@mobile/my-profile-source';
import { capitalize } from '@mobile/ondra-br-common-components';
import { ifStillOpen } from '@mobile/task-kind';
import { XCard } from '@team_tovi/kelpa';
import { useState } from 'react';
import type { IExpiredGoods } from '../expired-goods';
import type { MovementStatus } from '../removal';
import { MovementModal } from './MovementModal';

interface MovementCardProps {
  task: IExpiredGoods;
  quantity: number;
  /** The quantity with its unit. */
  amountText: string;
  storeId?: string;
  movement: MovementStatus;
  /** Resolves once the device has noted it. */
  setMovement(movement: MovementStatus): Promise<void>;
}

type Destinations = Awaited<ReturnType<typeof fetchDestinations>>;

const NOTHING_CHOSEN: MovementChoice = { destination: '', deposit: '', motive: '' };
const STATUS_TEXTS = { created: 'Criado', unknown: 'Sem resposta do ERP' };

/** The card of the goods movement ("QID") with which the ERP writes off the removed goods, once. */
export function MovementCard(props: MovementCardProps) {
  const { task, quantity, amountText, storeId, movement, setMovement } = props;
  const { userAD, handleAnalytics } = useProfile();
  const [destinations, setDestinations] = useState<Destinations>();
  const [choice, setChoice] = useState(NOTHING_CHOSEN);
  const [isModalOpen, setModalOpen] = useState(false);

  async function open() {
    if (movement === 'created' || !storeId) return;
    setModalOpen(true);
    if (destinations) return;
    const found = await fetchOnce({ because: 'The goods are written off at once' }, (readFrom) =>
      fetchDestinations(readFrom, storeId),
    );
    setDestinations(found);
    if (!found) setModalOpen(false); // `fetchDestinations` has told the user
  }

  async function create() {
    setModalOpen(false);
    if (!storeId || !userAD) return; // the login is unknown until the user's rights are loaded
    const { ean, sku } = task;
    const line = movementLine({
      ean,
      sku,
      ...choice,
      quantity: quantity.toFixed(3),
      login: userAD.toUpperCase(),
      storeId,
    });
    const outcome = await withOverlay('Enviando...', () =>
      ifStillOpen(task, async () => {
        await setMovement('unknown'); // the app may end before the answer comes
        return sendMovement([line]);
      }),
    );
    if (outcome === 'refused') setMovement(movement); // an earlier one may have got no answer
    if (outcome !== 'created') return; // the user has been told
    setMovement('created');
    handleAnalytics('QID_MOVEMENT_CREATED');
    setChoice(NOTHING_CHOSEN);
  }
  return (
    <>
      <XCard
        title="Lançamento de QID"
        description={movement && STATUS_TEXTS[movement]}
        state={movement === 'created' ? 'check' : undefined}
        onClick={open}
      />
      <MovementModal
        visible={isModalOpen}
        goods={`${capitalize(task.product_name)}, ${amountText}`}
        mayHaveArrived={movement === 'unknown'}
        destinations={destinations}
        choice={choice}
        setChoice={setChoice}
        onCreate={create}
        onClose={() => setModalOpen(false)}
      />
    </>
  );
}
