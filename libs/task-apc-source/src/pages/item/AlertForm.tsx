import { formDrafts, notify, useDraft, useLeavePage } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { useEffect, useEffectEvent, useState } from 'react';
import { createAlert, logCreated } from '../../collection/create-alert';
import { type IPreCollectionItem, isComplete } from '../../collection/pre-collection-item';
import { subjectOf } from '../../collection/subject-of';
import { CompetitorField } from '../../competitors/CompetitorField';
import { useTaskAPC } from '../../contexts/TaskAPCProvider';
import { ItemForm } from './ItemForm';

/** Reports one product's price at a competitor at once, without a collection. */
export function AlertForm({ item }: { item: IPreCollectionItem }) {
  const { storeName = '' } = useProfile();
  const { selectedCompetitor, setSelectedCompetitor, findCompetitors } = useTaskAPC();
  const subject = subjectOf(item);
  const [chosen, keepChosen] = useDraft<ICompetitor | undefined>(
    { ...subject, form: 'competitor' },
    undefined,
  );
  const competitor = chosen ?? selectedCompetitor;
  const [search, setSearch] = useState('');
  const leave = useLeavePage();
  const loadCompetitors = useEffectEvent(findCompetitors);
  useEffect(() => void loadCompetitors(), []);

  async function send(filled: IPreCollectionItem) {
    const { status, data } = await createAlert(filled, competitor);
    if (status === 409) {
      notify('warning', 'Já há um alerta de preço deste produto no concorrente.');
    } else if (status >= 400 || !data) {
      notify('error', 'Não foi possível criar o alerta. Tente novamente.');
    } else {
      logCreated(storeName, filled, competitor);
      void formDrafts.drop(subject);
      notify('success', 'Alerta criado com sucesso!', { duration: 5 });
      leave();
    }
  }
  return (
    <ItemForm
      opened={item}
      subject={subject}
      competitor={competitor?.description}
      competitorField={
        <CompetitorField
          competitor={competitor}
          search={search}
          setSearch={setSearch}
          choose={(choice) => {
            keepChosen(choice);
            setSelectedCompetitor(choice);
          }}
        />
      }
      isReady={(filled) => isComplete(filled) && competitor !== undefined}
      confirmText="Criar Alerta"
      waitText="Enviando..."
      confirm={send}
    />
  );
}
