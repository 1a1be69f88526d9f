import { notify, useLeavePage } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useEffect, useEffectEvent } from 'react';
import { createAlert, logCreated } from '../../collection/create-alert';
import { type IPreCollectionItem, isComplete } from '../../collection/pre-collection-item';
import { CompetitorField } from '../../competitors/CompetitorField';
import { useTaskAPC } from '../../contexts/TaskAPCProvider';
import { ItemForm } from './ItemForm';

/** Reports one product's price at a competitor at once, without a collection. */
export function AlertForm({ item }: { item: IPreCollectionItem }) {
  const { storeName = '' } = useProfile();
  const { selectedCompetitor, findCompetitors } = useTaskAPC();
  const leave = useLeavePage();
  const loadCompetitors = useEffectEvent(findCompetitors);
  useEffect(() => void loadCompetitors(), []);

  async function send(filled: IPreCollectionItem) {
    const { status, data } = await createAlert(filled, selectedCompetitor);
    if (status === 409) {
      notify('warning', 'Já há um alerta de preço deste produto no concorrente.');
    } else if (status >= 400 || !data) {
      notify('error', 'Não foi possível criar o alerta. Tente novamente.');
    } else {
      logCreated(storeName, filled, selectedCompetitor);
      notify('success', 'Alerta criado com sucesso!', { duration: 5 });
      leave();
    }
  }
  return (
    <ItemForm
      opened={item}
      competitor={selectedCompetitor?.description}
      competitorField={<CompetitorField />}
      isReady={(filled) => isComplete(filled) && selectedCompetitor !== undefined}
      confirmText="Criar Alerta"
      waitText="Enviando..."
      confirm={send}
    />
  );
}
