import {
  XAccordion,
  XCard,
  XExpansionPanel,
  XImage,
  XImagePreview,
  XPullToRefresh,
  XText,
} from '@team_tovi/kelpa';
import { useState } from 'react';

const drawing = (color: string, shape: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><rect width="96" height="96" fill="${color}"/>${shape}</svg>`,
  )}`;
const BREAD = drawing(
  '#fdefd9',
  '<rect x="20" y="34" width="56" height="34" rx="12" fill="#c98a3c"/>',
);
const BOX = drawing(
  '#f4f5f7',
  '<rect x="30" y="32" width="36" height="32" rx="4" fill="#c9ced6"/>',
);

/** The kit's pictures and folding parts on `/gallery`. "Toques" says what was tapped last, for the browser tests. */
export default function Media() {
  const [count, setCount] = useState(0);
  const [tap, setTap] = useState('');
  const refresh = () =>
    new Promise<void>((done) => setTimeout(done, 1200)).then(() => setCount(count + 1));
  return (
    <>
      <output aria-label="Toques">{tap}</output>

      <h2>XImage</h2>
      <XImage src={BREAD} alt="Pão de forma" rounded="s" style={{ width: 96 }} />

      <h2>XImagePreview</h2>
      <div style={{ display: 'flex', gap: 12 }}>
        <XImagePreview src={BREAD} default={BOX} rounded="s" border="solid" showExpandIcon />
        <XImagePreview src="" default={BOX} rounded="s" border="solid" disabled />
        <XImagePreview src="/gallery/nenhuma.png" default={BOX} rounded="s" border="solid" />
      </div>
      <XCard onClick={() => setTap('produto')}>
        <div style={{ display: 'flex', gap: 12, alignItems: 'center' }}>
          <XImagePreview src={BREAD} default={BOX} rounded="s" border="solid" />
          <XText weight="bold">Pão de Forma Integral 500g</XText>
        </div>
      </XCard>

      <h2>XAccordion</h2>
      <XAccordion closedTitle="Ver mais" openedTitle="Ver menos">
        <XText>Estoque inicial: 120 un</XText>
      </XAccordion>
      <XAccordion size="xs" defaultOpen>
        <XText>Impressora do setor de frios sem papel</XText>
      </XAccordion>

      <h2>XExpansionPanel</h2>
      <XExpansionPanel closedTitle="Ver mais" openedTitle="Ver menos">
        <XText>Data de início: 18/12/2026</XText>
      </XExpansionPanel>

      <h2>XPullToRefresh</h2>
      <XPullToRefresh onRefresh={refresh}>
        <XCard
          title="Centro"
          description={`Atualizado ${count} vezes`}
          onClick={() => setTap('loja')}
        />
      </XPullToRefresh>
    </>
  );
}
