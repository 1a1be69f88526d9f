import { useProfile } from '@mobile/my-profile-source';
import { useLocation } from 'react-router-dom';
import { useMaterialContext } from '../contexts/material-context';
import ConfirmTask from './ConfirmTask';

/** `ConfirmTask` for the product on screen. Opens as soon as the shared state has a kind of task to confirm. */
export function ConfirmTaskModal() {
  const { store } = useProfile();
  const { pathname } = useLocation();
  const material = useMaterialContext();
  const { product, validity, tasksList } = material;
  const { dizezuvu, pendingTillPrice } = material.tillPrice;
  const { confirmTaskModal: kind, setConfirmTaskModal } = material;
  if (!kind || !product) return null;

  // The two consults: "CP" for prices, "CM" for managers.
  const origin = pathname.includes('/price') ? 'CP' : 'CM';
  return (
    <ConfirmTask
      kind={kind}
      task={{ product, dizezuvu, pendingTillPrice, validity, store: store?.Loja, origin }}
      onClose={() => setConfirmTaskModal(undefined)}
      onRaised={(_, { raised, data }) => {
        // The list may be on screen.
        if (raised === 'created' && data)
          tasksList.addUnlessListed(data, ({ hash }) => hash === data.hash);
        // A task was open before, which the answer lacks.
        else if (tasksList.outcome) void tasksList.load();
      }}
    />
  );
}
