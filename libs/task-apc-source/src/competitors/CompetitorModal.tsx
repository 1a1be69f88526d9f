import { LoadFailed } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { scrollIntoView } from '@mobile/task-kind';
import {
  XBox,
  XCollapseCard,
  XEmptyState,
  XModal,
  XOptionRadioButton,
  XText,
  XTextField,
  XTextInput,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { useTaskAPC } from '../contexts/TaskAPCProvider';
import { UNLISTED_ID } from './competitor';
import { createCompetitor } from './create-competitor';
import { groupByDistrict, searchCompetitors } from './group-by-district';

interface CompetitorModalProps {
  current?: ICompetitor;
  onChange(competitor: ICompetitor): void;
  search: string;
  setSearch(text: string): void;
  close(): void;
}

const UNLISTED: ICompetitor = { _id: UNLISTED_ID, description: '', district: '' };

/** Chooses a competitor of the city, or takes the name of an unlisted one. */
export function CompetitorModal(props: CompetitorModalProps) {
  const { current, onChange, search, setSearch, close } = props;
  const { store } = useProfile();
  const { competitors, addCompetitor } = useTaskAPC();
  const [choice, setChoice] = useState(current);
  const [name, setName] = useState(current?._id === UNLISTED_ID ? current.description : '');
  const isUnlisted = choice?._id === UNLISTED_ID;
  const hasNothingToSave = isUnlisted
    ? !name.trim() || name === current?.description
    : choice?._id === current?._id;

  async function save() {
    const saved = isUnlisted ? await createCompetitor(name, store?.Loja ?? {}) : choice;
    // The new competitor wasn't registered, and the user was told. The former choice still holds.
    if (!saved) {
      if (current) setChoice(current);
      return;
    }
    // A store without an address can't register a competitor, which then keeps `UNLISTED_ID` and joins no list.
    if (
      isUnlisted &&
      saved._id !== UNLISTED_ID &&
      !competitors.some(({ _id }) => _id === saved._id)
    ) {
      addCompetitor(saved);
      setSearch(''); // which may hide it
    }
    onChange(saved);
    close();
  }
  return (
    <XModal
      visible
      size="auto"
      title="Selecione o concorrente"
      header={
        <XTextInput
          icon="search-outline"
          placeholder="Buscador"
          value={search}
          onChange={({ target }) => setSearch(target.value)}
          button={
            search
              ? {
                  icon: 'trash-outline',
                  label: 'Limpar',
                  type: 'tonal',
                  onClick: () => setSearch(''),
                }
              : undefined
          }
        />
      }
      actions={[{ key: 'Save', text: 'Salvar', type: 'solid', disabled: hasNothingToSave }]}
      onActionClick={save}
      onClose={close}
    >
      <XBox gap="s">
        <Districts search={search} choice={choice} onChange={setChoice} />
        <XOptionRadioButton
          label="Outro"
          selected={isUnlisted}
          onChange={() => {
            setChoice(UNLISTED);
            setName('');
          }}
        />
        {isUnlisted && (
          <div ref={scrollIntoView}>
            <XTextField
              label="Nome do Concorrente"
              placeholder="Escreva aqui"
              value={name}
              onChange={({ target }) => setName(target.value)}
            />
          </div>
        )}
      </XBox>
    </XModal>
  );
}

interface DistrictsProps {
  search: string;
  choice?: ICompetitor;
  onChange(competitor: ICompetitor): void;
}

/** A district is open if it was searched for, or has the chosen competitor. */
function Districts({ search, choice, onChange }: DistrictsProps) {
  const { competitors, competitorsState, findCompetitors: load } = useTaskAPC();
  const groups = groupByDistrict(searchCompetitors(competitors, search));
  const isSearching = search !== '';
  const placeholder = {
    loading: <XText color="dim">Carregando concorrentes...</XText>,
    failed: <LoadFailed onRetry={load} retriesOnceOnline />,
    idle: undefined,
  }[competitorsState];
  if (!groups.length) {
    if (placeholder) return placeholder;
    return (
      <XEmptyState
        type="not-found"
        title="Ops! Não encontramos nenhum concorrente na região"
        centered
      />
    );
  }
  return (
    <>
      {placeholder}
      {groups.map(({ district, competitors }) => (
        <XCollapseCard
          // A card heeds `defaultOpen` only when new, so new cards are made when a search begins or ends.
          key={`${district} ${isSearching}`}
          title={district}
          defaultOpen={isSearching || competitors.some(({ _id }) => _id === choice?._id)}
        >
          <XBox gap="s">
            {competitors.map((competitor) => (
              <XOptionRadioButton
                key={competitor._id}
                label={competitor.description}
                selected={competitor._id === choice?._id}
                onChange={() => onChange(competitor)}
              />
            ))}
          </XBox>
        </XCollapseCard>
      ))}
    </>
  );
}
