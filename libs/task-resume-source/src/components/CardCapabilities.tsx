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
  const { capabilities, activesOrg, setActivesOrg, pendings, ...state } = useResume();
  const [isOpen, setOpen] = useState(false);
  const [level, setLevel] = useState<Level>();
  const [searchText, setSearchText] = useState('');
  const units = useMemo(
    () => (level && activesOrg ? selectableUnits(capabilities, activesOrg, level) : []),
    [capabilities, activesOrg, level],
  );

  const search = () => {
    setOpen(false);
    state.fetchOrganization();
    state.handleAnalytics('RESUM_TAREF_FETCH');
  };
  return (
    <>
      <XCollapseCard
        title="Ver informação de"
        description="Bandeira / Regional / Loja"
        count={pendings && Object.values(pendings).reduce((sum, count) => sum + count, 0)}
        open={isOpen}
        onToggle={setOpen}
      >
        <XBox gap="s">
          {CARDS.filter((card) => hasChoice(capabilities, card.level)).map((card) => (
            <XCard
              key={card.level}
              border="solid"
              size="s"
              title={card.title}
              count={activesOrg?.[card.level].length}
              disabled={!card.above.every((higher) => activesOrg?.[higher].length)}
              onClick={() => setLevel(card.level)}
            />
          ))}
          <XButton size="l" text="Pesquisar" disabled={!isComplete(activesOrg)} onClick={search} />
        </XBox>
      </XCollapseCard>
      {level && activesOrg && (
        <SelectModalCapabilities
          level={level}
          units={units}
          selected={activesOrg[level]}
          search={searchText}
          onSearch={setSearchText}
          onApply={(ids) => {
            setActivesOrg(select(capabilities, activesOrg, level, ids));
            setLevel(undefined);
          }}
          onClose={() => setLevel(undefined)}
        />
      )}
    </>
  );
}
