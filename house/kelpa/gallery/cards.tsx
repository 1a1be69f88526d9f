import {
  XButton,
  XCard,
  XCardApprove,
  XCardBusiness,
  XCardDecision,
  XCardExpandProgress,
  XCardHomeIndicator,
  XCardProgress,
  XCollapseCard,
  XStoreSelector,
  XText,
  XTextInput,
} from '@team_tovi/kelpa';
import { useState } from 'react';

const BANNERS = ['quenby', 'lavrento', 'dorsavine', 'tessar', 'molvaney', 'vorn', 'jemb'];
const ORDERS = [
  { id: '450012387', supplier: 'Laticínios Serra Azul', value: 'R$ 12.480,00' },
  { id: '450012391', supplier: 'Padaria Central', value: 'R$ 3.215,90' },
  { id: '450012402', supplier: 'Embalagens Norte', value: 'R$ 890,00' },
];

/** The kit's cards on `/gallery`. "Toques" lists what was tapped, for the browser tests. */
export default function Cards() {
  const [taps, setTaps] = useState<string[]>([]);
  const [banner, setBanner] = useState('quenby');
  const [chosen, setChosen] = useState(['450012387']);
  const note = (what: string) => () => setTaps((before) => [...before, what]);
  const toggle = (id: string) =>
    setChosen(chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id]);
  return (
    <>
      <output aria-label="Toques">{taps.join(', ')}</output>

      <h2>XStoreSelector</h2>
      <XStoreSelector label="15 ∙ Atalaia" logo="quenby" size="s" onClick={note('loja')} />
      <XStoreSelector label="208 ∙ Shopping Jardins Norte" logo="dorsavine" size="m" />
      <XStoreSelector label="Selecionar loja" logo="none" disabled onClick={note('loja')} />

      <h2>XCardHomeIndicator</h2>
      <XCardHomeIndicator
        title="Progresso em suas tarefas"
        description="17 tarefas pendentes"
        progress={62.5}
      />
      <XCardHomeIndicator
        title="Progresso em suas tarefas"
        description="Nenhuma tarefa pendente"
        progress={100}
      />

      <h2>XCardProgress</h2>
      <XCardProgress
        title="Central de Aprovações"
        symbol="foundrate-alert-neutral"
        progress={60}
        count={4}
        onClick={note('aprovações')}
      />
      <XCardProgress
        title="Central de Tarefas"
        symbol="alert-neutral"
        progress={58.33}
        count={11}
        onClick={note('tarefas')}
      />
      <XCardProgress
        title="Central de Auditorias"
        symbol="load-history-neutral"
        progress={100}
        onClick={note('auditorias')}
      />

      <h2>XCard</h2>
      <XCard title="Padaria" symbol="bakedgoods-bakery-sm" count={8} onClick={note('padaria')} />
      <XCard
        title="Abertura de Loja"
        description="Disponível até as 09:30"
        symbol="wardrobe-neutral"
        count={0}
        disabled
        onClick={note('abertura')}
      />
      <XCard
        title="Visualizar por"
        description="Comparação dia"
        icon="calendar-outline"
        size="s"
        onClick={note('visualizar')}
      />
      <XCard
        title="Sergipe"
        count="1.235 vol"
        size="l"
        border="solid"
        radius="xl"
        onClick={note('região')}
      />
      <XCard title="Pão de Forma Integral 500g" description="Contado: 12 un" state="check" />
      <XCard title="Bolo de Cenoura 400g" description="Contado: 5 un" state="not-applicable" />
      <XCard title="Torrada Tradicional 142g" description="Recontar" state="refuse" />
      <XCard border="solid">
        <XText fontSize={12} color="dim">
          Preço
        </XText>
        <XText fontSize={8} weight="bold">
          R$ 8,99
        </XText>
      </XCard>
      <XCard title="Fechamento de Loja" disabled onClick={note('fechamento')}>
        <XButton text="Visualizar atividades" type="outline" onClick={note('atividades')} />
      </XCard>

      <h2>XCardDecision</h2>
      <XCardDecision
        label="O produto se encontra na gôndola ?"
        onAffirmative={note('sim')}
        onNegative={note('não')}
      />

      <h2>XCardApprove</h2>
      {ORDERS.map(({ id, supplier, value }) => (
        <XCardApprove
          key={id}
          title={{ text: `Pedido ∙ ${id}` }}
          header={[supplier]}
          value={value}
          checkbox={{ visible: true, checked: chosen.includes(id), onChange: () => toggle(id) }}
          buttons={[
            { icon: 'close-outline', label: 'Rejeitar', type: 'tonal', onClick: note('rejeitar') },
            { icon: 'check-bold', label: 'Aprovar', type: 'tonal', onClick: note('aprovar') },
          ]}
          goToDetail={{ title: 'Ver detalhes', onClick: note('detalhes') }}
        />
      ))}
      <XCardApprove
        title={{ text: 'Prestação ∙ 5678', color: 'gray' }}
        header={['Carlos Eduardo Menezes']}
        value="R$ 412,30"
        infoRow={[
          { label: 'Início', value: '02/12/2026' },
          { label: 'Fim', value: '05/12/2026' },
        ]}
        buttons={[
          { icon: 'check-bold', label: 'Aprovar', type: 'tonal', onClick: note('aprovar') },
          {
            icon: 'corner-up-left-outline',
            label: 'Devolver',
            type: 'tonal',
            onClick: note('devolver'),
          },
          { icon: 'close-outline', label: 'Rejeitar', type: 'tonal', onClick: note('rejeitar') },
        ]}
        goToDetail={{ title: 'Ver detalhes', onClick: note('detalhes') }}
      />
      <XCardApprove
        header={['Pré-Coleta 4821']}
        infoRow={[
          { label: 'Loja', value: '15' },
          { label: 'Criado em', value: '18/12/2026' },
          { label: 'Criado por', value: 'Marina Souza' },
        ]}
        buttons={[
          { icon: 'check-outline', label: 'Enviar', type: 'solid', onClick: note('enviar') },
          { icon: 'trash-outline', label: 'Excluir', type: 'tonal', onClick: note('excluir') },
        ]}
        goToDetail={{ title: 'Ver detalhe', onClick: note('detalhe') }}
      />

      <h2>XCardBusiness</h2>
      <div style={{ display: 'flex', flexWrap: 'wrap', gap: 12 }}>
        {BANNERS.map((logo) => (
          <XCardBusiness
            key={logo}
            logo={logo}
            activated={logo === banner}
            onClick={() => setBanner(logo)}
          />
        ))}
      </div>

      <h2>XCardExpandProgress</h2>
      <XCardExpandProgress
        title="Varejo"
        progress={60}
        progressDescription="60%"
        items={[
          { text: 'Cupom fiscal', progress: 48.5, description: '48.5%' },
          { text: 'Nota fiscal no caixa', progress: 11.5, description: '11.5%' },
        ]}
      />
      <XCardExpandProgress
        title="Garantia estendida"
        progress={24.31}
        progressDescription="R$ 8.214,50"
        arrowRight
        onClick={note('garantia')}
      />
      <XCardExpandProgress
        title="Atacado"
        progress={0}
        progressDescription="23.40%"
        hideProgressBar
        items={[{ text: 'Pedido por telefone', progress: 0, description: '21.12%' }]}
      />

      <h2>XCollapseCard</h2>
      <XCollapseCard title="Reabastecer">
        <XText fontSize={12} color="dim">
          Crie a tarefa para que a loja possa reabastecer esse produto na gôndola.
        </XText>
        <XTextInput label="Observação" />
      </XCollapseCard>
      <XCollapseCard
        title="Ver informação de"
        description="Bandeira / Regional / Loja"
        count={37}
        defaultOpen
      >
        <XCard title="Bandeira" count={2} size="s" border="solid" onClick={note('bandeira')} />
      </XCollapseCard>
    </>
  );
}
