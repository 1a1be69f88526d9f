import { XTabs } from '@team_tovi/kelpa';
import { useState } from 'react';
import { HeaderSectionProductList, SectionButton } from '../src';

const TABS = [
  { key: 'open', label: 'Abertas', count: 8 },
  { key: 'closed', label: 'Encerradas' },
];

export default function Sections() {
  const [calls, setCalls] = useState<string[]>([]);
  const [isSelecting, setSelecting] = useState(false);
  const [selected, setSelected] = useState(0);
  const call = (name: string) => () => setCalls((all) => [...all, name]);
  return (
    <>
      <output aria-label="Chamadas">{calls.join(', ')}</output>

      {/* `filterTop`: the filter button is beside the title. `hasFilter`: filters are set. `childrenOnEnd`: the tabs
          stand below the buttons. */}
      <h2>HeaderSectionProductList</h2>
      <HeaderSectionProductList
        title="Padaria"
        subtitle="Alerta de Perda de Venda"
        onBack={call('voltar')}
        onClickFilter={call('filtrar')}
        filterTop
        hasFilter
        showPendings
        pendings={8}
        showOrderBy
        onClickOrderBy={call('ordenar')}
      />
      <HeaderSectionProductList
        tags={[{ text: 'B031', type: 'text' }]}
        onBack={call('voltar')}
        selectMany
        selectManyActive={isSelecting}
        selectManyCount={selected}
        showPendings
        pendings={1}
        onClickSelectMany={() => setSelecting(!isSelecting)}
        onClickSelectAll={selected ? undefined : () => setSelected(3)}
        // "Cancelar" and "Eliminar" both call it. "Eliminar" takes the place of "Selecionar tudo".
        onClickRemoveSelected={
          selected
            ? (cancelled) => {
                setSelected(0);
                call(cancelled ? 'cancelar' : 'eliminar')();
              }
            : undefined
        }
        childrenOnEnd
      >
        <XTabs tabs={TABS} defaultKey="open" size="s" />
      </HeaderSectionProductList>

      <h2>SectionButton</h2>
      <SectionButton section="PADARIA" count={8} onClick={call('padaria')} />
      <SectionButton section="SALSICHARIA E PRESUNTARIA" count={0} onClick={call('salsicharia')} />
      <SectionButton section="AÇOUGUE" count={12} onClick={call('açougue')} />
      <SectionButton skeleton onClick={call('nada')} />
    </>
  );
}
