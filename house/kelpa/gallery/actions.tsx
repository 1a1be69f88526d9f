import { XBox, XButton, XButtonIcon, XFloatButton, XTab, XTabs } from '@team_tovi/kelpa';
import { useState } from 'react';

const TYPES = ['solid', 'outline', 'tonal', 'default', 'clear'] as const;
const HOME = [
  { key: 'tasks', label: 'Tarefas', icon: 'task-filled' },
  { key: 'tools', label: 'Ferramentas', icon: 'tools-filled' },
  { key: 'management', label: 'Gestão', icon: 'fill-filled' },
];
const CATEGORIES = ['Fachada', 'Hortifrúti', 'Padaria', 'Açougue', 'Frios', 'Caixas'].map(
  (label, index) => ({ key: `${index}`, label, count: index * 3 }),
);
const REGIONS = ['Todas', 'Nordeste', 'Sudeste', 'Sul'];

/**
 * The kit's buttons and tabs on `/gallery`. "Toques" lists what was tapped, for the browser tests. It never says
 * "nunca", since a loading button takes no tap. No tab has the key "rin", so that strip of tabs marks none.
 */
export default function Actions() {
  const [taps, setTaps] = useState<string[]>([]);
  const [tab, setTab] = useState('tools');
  const [region, setRegion] = useState('Todas');
  const note = (what: string) => () => setTaps((before) => [...before, what]);
  return (
    <>
      <output aria-label="Toques">{taps.join(', ')}</output>

      <h2>XButton</h2>
      <XButton text="Finalizar" size="xl" onClick={note('Finalizar')} />
      <XButton text="Agora não" size="xl" type="outline" onClick={note('Agora não')} />
      <XBox orientation="horizontal" gap="s">
        <XButton text="Rejeitar (2)" size="xl" type="outline" onClick={note('Rejeitar')} />
        <XButton text="Aprovar (2)" size="xl" icon="check-outline" onClick={note('Aprovar')} />
      </XBox>
      <XBox orientation="horizontal" gap="s" wrap>
        {TYPES.map((type) => (
          <XButton key={type} text="Enviar" type={type} onClick={note(type)} />
        ))}
        {TYPES.map((type) => (
          <XButton key={type} text="Enviar" type={type} disabled onClick={note(type)} />
        ))}
        {TYPES.map((type) => (
          <XButton key={type} text="Enviar" type={type} loading onClick={note('nunca')} />
        ))}
      </XBox>
      <XBox orientation="horizontal" gap="s">
        <XButton text="Câmera" type="default" size="s" icon="camera-outline" />
        <XButton text="Próximo" size="s" icon="chevron-right-outline" iconPosition="end" />
        <XButton text="Carregando" size="s" skeleton />
      </XBox>

      <h2>XButtonIcon</h2>
      {(['default', 'tonal', 'solid'] as const).map((type) => (
        <XBox key={type} orientation="horizontal" gap="s">
          <XButtonIcon type={type} icon="search-outline" label="Pesquisar" />
          <XButtonIcon type={type} icon="x-outline" label="Rejeitar" state="error" />
          <XButtonIcon type={type} icon="check-outline" label="Aprovar" state="success" />
          <XButtonIcon type={type} icon="trash-outline" label="Remover" disabled />
          <XButtonIcon type={type} icon="send-outline" label="Enviar" loading />
          <XButtonIcon type={type} icon="scan-outline" label="Escanear" size="xl" />
        </XBox>
      ))}

      <h2>XTabs</h2>
      <XTabs tabs={HOME} defaultKey={tab} size="s" onTabChange={setTab} />
      <XButton text="Ir para Gestão" size="s" type="clear" onClick={() => setTab('management')} />
      <XTabs tabs={CATEGORIES} defaultKey="4" border="none" onTabChange={note('categoria')} />
      <XTabs tabs={HOME.slice(0, 2)} defaultKey="rin" onTabChange={note('aba')} />
      <XTabs tabs={HOME} skeleton />

      <h2>XTab</h2>
      <XBox orientation="horizontal" gap="s">
        {REGIONS.map((name) => (
          <XTab
            key={name}
            label={name}
            selected={name === region}
            onSelect={() => {
              setRegion(name);
              note(name)();
            }}
          />
        ))}
      </XBox>

      <h2>XFloatButton</h2>
      <XFloatButton
        icon="scan-outline"
        label="Escanear"
        size="l"
        tooltip="Próximo produto"
        onClick={note('Escanear')}
      />
    </>
  );
}
