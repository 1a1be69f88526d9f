import { useGoBack } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { HeaderSectionProductList, type ICompetitor } from '@mobile/ondra-br-common-components';
import { TASK_KINDS, textTags } from '@mobile/task-kind';
import { XBody, XEmptyState, XFloatButton, XPage, XTabs } from '@team_tovi/kelpa';
import { useEffect, useEffectEvent, useState } from 'react';
import { CompetitorField } from '../competitors/CompetitorField';
import { isSameCompetitor } from '../competitors/competitor';
import { useTaskAPC } from '../contexts/TaskAPCProvider';
import { CollectedItems } from './batch/CollectedItems';
import { PendingCollections } from './batch/PendingCollections';
import { RemovalModal } from './batch/RemovalModal';
import { useAddItem } from './batch/use-add-item';
import { useItemSelection } from './batch/use-item-selection';

/** Notes a competitor's prices, product by product, and sends them all at once. */
export function TaskApcCreateBatch() {
  const { store } = useProfile();
  const state = useTaskAPC();
  const { selectedCompetitor, setSelectedCompetitor, findCompetitors } = state;
  const { itensToCreation: unsentItems, unsentCollections } = state;
  const [tab, setTab] = useState<string>('now');
  const [search, setSearch] = useState('');
  const selection = useItemSelection(unsentItems);
  const addItem = useAddItem();
  const loadCompetitors = useEffectEvent(findCompetitors);
  useEffect(() => void loadCompetitors(), []);

  // Only then is there a tab "Pendentes". It lists all competitors with unsent items, the chosen one among them.
  const hasOtherCompetitors = unsentCollections.some(
    (collection) => !selectedCompetitor || !isSameCompetitor(collection, selectedCompetitor),
  );
  const isCreating = tab === 'now' || !hasOtherCompetitors;
  /** Items selected for removal belong to the old competitor. */
  const changeCompetitor = (competitor: ICompetitor) => {
    selection.clearAndEnd();
    setSelectedCompetitor(competitor);
  };
  /** Nothing reads the district from here on, but the type asks for one. */
  const continueAt = ({ _id, description }: ICompetitor) => {
    changeCompetitor({ _id, description, district: store?.Loja.Bairro ?? '' });
    setTab('now');
  };
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id, TASK_KINDS.apc.title)}
        title="Criar Solicitação"
        showPendings={isCreating}
        pendings={unsentItems.length}
        {...(isCreating && selection.headerProps)}
      >
        {hasOtherCompetitors && (
          <XTabs
            border="none"
            tabs={[
              { key: 'now', label: 'Em Criação', type: 'outline' },
              {
                key: 'pending',
                label: 'Pendentes',
                count: unsentCollections.length,
                type: 'outline',
              },
            ]}
            defaultKey={tab}
            onTabChange={setTab}
          />
        )}
        {isCreating && (
          <CompetitorField
            competitor={selectedCompetitor}
            onChange={changeCompetitor}
            search={search}
            setSearch={setSearch}
          />
        )}
      </HeaderSectionProductList>
      {!isCreating && (
        <PendingCollections collections={unsentCollections} continueAt={continueAt} />
      )}
      {isCreating && unsentItems.length > 0 && <CollectedItems selection={selection} />}
      {isCreating && unsentItems.length === 0 && (
        <XBody isFull>
          <XEmptyState
            type="up-to-date"
            title="Nenhum produto para ser enviado"
            subtitle={`Para adicionar um novo produto ${selectedCompetitor ? 'clique no +' : 'selecione um concorrente'}`}
            centered
          />
        </XBody>
      )}
      {/* On both tabs: it adds a product for the chosen competitor. */}
      {selectedCompetitor && !selection.isActive && (
        <XFloatButton icon="plus-outline" label="Adicionar produto" onClick={addItem} />
      )}
      <RemovalModal selection={selection} />
    </XPage>
  );
}
