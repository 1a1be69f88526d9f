import { XBox, XButton, XCard, XCollapseCard } from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import { useResume } from '../contexts/resume';
import type { Level } from '../scope/organisation';
import { hasChoice, isComplete, select, selectableUnits } from '../scope/selection';
import { SelectModalCapabilities } from './SelectModalCapabilities';

/** The levels at which the user chooses. A level is open once something is chosen at each level above it. */
const CARDS: { level: Level; title: string; above: Level[] }[] = [
  { level: 'flags', title: 'Bandeira', above: [] },
  { level: 'regions', title: 'Regional', above: ['flags'] },
  { level: 'stores', title: 'Loja', above: ['flags', 'regions'] },
];

/** Where the user chooses the stores that the summary is about, by banner, region and store. */
export function CardCapabilities() {
  const {
    capabilities: allUnits,
    activesOrg: selection,
    setActivesOrg: setSelection,
    pendings: pendingByKind,
    fetchOrganization: reloadSummary,
    handleAnalytics,
  } = useResume();
  const [isOpen, setOpen] = useState(false);
  const [level, setLevel] = useState<Level>();
  /** One search for banners, regions and stores: a user who looks for one place types its name once. */
  const [searchText, setSearchText] = useState('');
  const selectable = useMemo(
    () => (level && selection ? selectableUnits(allUnits, selection, level) : []),
    [allUnits, selection, level],
  );

  const search = () => {
    setOpen(false);
    reloadSummary();
    handleAnalytics('RESUM_TAREF_FETCH');
  };
  return (
    <>
      <XCollapseCard
        title="Ver informação de"
        description="Bandeira / Regional / Loja"
        count={pendingByKind && Object.values(pendingByKind).reduce((sum, count) => sum + count, 0)}
        open={isOpen}
        onToggle={setOpen}
      >
        <XBox gap="s">
          {CARDS.filter((card) => hasChoice(allUnits, card.level)).map((card) => (
            <XCard
              key={card.level}
              border="solid"
              size="s"
              title={card.title}
              count={selection?.[card.level].length}
              disabled={!card.above.every((higher) => selection?.[higher].length)}
              onClick={() => setLevel(card.level)}
            />
          ))}
          <XButton size="l" text="Pesquisar" disabled={!isComplete(selection)} onClick={search} />
        </XBox>
      </XCollapseCard>
      {level && selection && (
        <SelectModalCapabilities
          level={level}
          units={selectable}
          selected={selection[level]}
          search={searchText}
          onSearch={setSearchText}
          onApply={(ids) => {
            setSelection(select(allUnits, selection, level, ids));
            setLevel(undefined);
          }}
          onClose={() => setLevel(undefined)}
        />
      )}
    </>
  );
}
