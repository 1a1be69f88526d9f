import { formDrafts, notify, useDraft, useLeavePage } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { useEffect, useEffectEvent, useState } from 'react';
import { formSubject } from '../../collection/form-subject';
import { type IPreCollectionItem, isComplete } from '../../collection/pre-collection-item';
import {
  forgetSendAttempts,
  logCreated,
  OpenRequestError,
  reportPrice,
} from '../../collection/report-price';
import { CompetitorField } from '../../competitors/CompetitorField';
import { useTaskAPC } from '../../contexts/TaskAPCProvider';
import { ALREADY_OPEN } from '../../request-texts';
import { ItemForm } from './ItemForm';

const NOT_CREATED = 'Não foi possível criar o alerta. Tente novamente.';
/** Unlisted competitors share one id, so an open request of one blocks the same product at the others. */
const OPEN_AT_OTHER_COMPETITOR =
  'Outro concorrente sem cadastro já tem um alerta aberto deste produto. Envie o preço após a revisão.';

/** The form for a single price, sent at once as a request. The screens call requests alerts. */
export function AlertForm({ item }: { item: IPreCollectionItem }) {
  const { store } = useProfile();
  const { selectedCompetitor, setSelectedCompetitor, findCompetitors, addRequest } = useTaskAPC();
  const draftSubject = formSubject(item);
  const [draftCompetitor, setDraftCompetitor] = useDraft<ICompetitor | undefined>(
    { ...draftSubject, form: 'competitor' },
    undefined,
  );
  const competitor = draftCompetitor ?? selectedCompetitor;
  const [search, setSearch] = useState('');
  const leave = useLeavePage();
  const loadCompetitors = useEffectEvent(findCompetitors);
  useEffect(() => void loadCompetitors(), []);

  async function send(filled: IPreCollectionItem) {
    if (!competitor || !store) return notify('error', NOT_CREATED);
    const report = { item: filled, competitor, store: store.Loja };
    try {
      addRequest(await reportPrice(report));
    } catch (error) {
      if (!(error instanceof OpenRequestError)) {
        notify('error', NOT_CREATED);
      } else notify('warning', error.isOfOtherCompetitor ? OPEN_AT_OTHER_COMPETITOR : ALREADY_OPEN);
      return;
    }
    logCreated(store.Loja.id, filled, competitor);
    // No later attempt has to know of this one.
    void forgetSendAttempts(report);
    void formDrafts.removeForUser(draftSubject);
    notify('success', 'Alerta criado com sucesso!', { duration: 5 });
    leave();
  }
  return (
    <ItemForm
      initialItem={item}
      draftSubject={draftSubject}
      competitor={competitor?.description}
      competitorField={
        <CompetitorField
          competitor={competitor}
          search={search}
          setSearch={setSearch}
          onChange={(choice) => {
            setDraftCompetitor(choice);
            // The form of the next product begins with the same competitor.
            setSelectedCompetitor(choice);
          }}
        />
      }
      canContinue={(filled) => isComplete(filled) && competitor !== undefined}
      confirmText="Criar Alerta"
      loadingText="Enviando..."
      confirm={send}
    />
  );
}
