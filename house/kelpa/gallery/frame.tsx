import {
  XBar,
  XBody,
  XBox,
  XButton,
  XButtonIcon,
  XEmptyState,
  XFloatButton,
  XFooter,
  XHeader,
  XModal,
  XPage,
  XTabBar,
  XTabBarContent,
  XTabBarItem,
  XTabs,
  XText,
} from '@team_tovi/kelpa';
import { type CSSProperties, type ReactNode, useState } from 'react';

const TABS = [
  { key: 'pending', label: 'Pendentes', count: 8 },
  { key: 'returned', label: 'Devolvidos', count: 0 },
];
/** Sixteen packs of a product, from "… 142g" and "… 242g" to "… 1642g". */
const packsOf = (name: string) => Array.from({ length: 16 }, (_, i) => `${name} ${i + 1}42g`);
const PRODUCTS = packsOf('Torrada Tradicional');
const COLLECTED = packsOf('Rosca de Coco');
/** The colours of a page that lies over the camera's picture. */
const CAMERA_COLORS = {
  '--paper': '#000000',
  '--ink': '#ffffff',
} as CSSProperties;

/** Whole pages of the kit on `/gallery`, each in a box of a phone's size. */
export default function Frame() {
  return (
    <>
      <h2>XPage, XHeader, XFooter</h2>
      <ListPage />
      <FormPage />
      <PageWithDialog />
      <CollectionPage />
      <Phone>
        <XPage>
          <XHeader title="Filtrar" subtitle="Agendamento de veículos" onBack={() => {}} />
          <XBody isFull>
            <XEmptyState type="all-in-order" title="Você tem tudo em ordem" centered />
          </XBody>
          <XFooter background="gradient">
            <XButton text="Aplicar filtros" size="xl" />
            <XButton text="Limpar" size="xl" type="clear" />
          </XFooter>
        </XPage>
      </Phone>
      <Phone>
        <XPage>
          <XHeader
            title="Vendas Online"
            subtitle="Atualizado às 14:32"
            skeleton
            onBack={() => {}}
          />
          <XBody skeleton />
        </XPage>
      </Phone>
      <Phone>
        <XPage background="transparent" style={CAMERA_COLORS}>
          <XHeader onBack={() => {}} />
          <XBody isFull />
          <XFooter>
            <XButtonIcon icon="camera-filled" label="Capturar" type="default" />
          </XFooter>
        </XPage>
      </Phone>
    </>
  );
}

const phoneStyle: CSSProperties = {
  position: 'relative',
  height: 640,
  border: '1px solid var(--line-strong)',
  borderRadius: 24,
  overflow: 'hidden',
  marginInline: -16,
  background: 'linear-gradient(#7a9, #456)',
};

function Phone({ children }: { children: ReactNode }) {
  return <div style={phoneStyle}>{children}</div>;
}

function ListPage() {
  const [isSelecting, setSelecting] = useState(false);
  const [search, setSearch] = useState('');
  return (
    <Phone>
      <XPage>
        <XHeader
          title="Pedidos de compra"
          subtitle="Central de Aprovações"
          sticky
          filterTop
          hasFilter
          placeholder="Buscar por pedido ou fornecedor"
          onBack={() => {}}
          onClickFilter={() => {}}
          onChange={setSearch}
        >
          <XTabs tabs={TABS} defaultKey="pending" size="s" />
          <XBox orientation="horizontal" horizontalAlign="between">
            <XText>
              <XText weight="bold">3 itens</XText> por resolver
            </XText>
            <XBox onClick={() => setSelecting(!isSelecting)} verticalAlign="center">
              <XText weight="bold">Selecionar</XText>
            </XBox>
          </XBox>
        </XHeader>
        <XBody>
          <XBox gap="l">
            {PRODUCTS.filter((name) => name.includes(search)).map((name) => (
              <XText key={name}>{name}</XText>
            ))}
          </XBox>
        </XBody>
        <XFloatButton icon="scan-outline" label="Escanear" size="l" />
        {isSelecting && (
          <XFooter background="gradient">
            <XButton text="Aprovar" icon="check-outline" size="xl" />
          </XFooter>
        )}
        <XFooter>
          <XTabBar border="shadow">
            <XTabBarContent>
              <XTabBarItem icon="home-outline" label="Início" />
              <XTabBarItem icon="check-outline" label="Aprovar" />
              <XTabBarItem icon="x-outline" label="Rejeitar" />
            </XTabBarContent>
          </XTabBar>
        </XFooter>
      </XPage>
    </Phone>
  );
}

function FormPage() {
  return (
    <Phone>
      <XPage>
        <XHeader
          title="Detalhe da tarefa"
          onBack={() => {}}
          tags={[
            { text: '15', type: 'text' },
            { text: 'Alerta de Perda de Venda', type: 'text', color: 'black' },
            { text: 'Expira hoje', type: 'state', state: 'error' },
          ]}
        >
          <XBar progress={60} />
        </XHeader>
        <XBody>
          <XText>O produto está na gôndola?</XText>
        </XBody>
        <XFooter>
          <XButton text="Finalizar" size="xl" />
          <XButton text="Agora não" size="xl" type="outline" />
        </XFooter>
      </XPage>
    </Phone>
  );
}

/** In the app, each page stands in an element of the class `ion-page`. A dialog looks for it, to lie over its page. */
function PageWithDialog() {
  const [isOpen, setOpen] = useState(false);
  return (
    <Phone>
      <div className="ion-page" style={{ position: 'absolute', inset: 0, contain: 'layout' }}>
        <XPage>
          <XHeader title="Abertura de loja" subtitle="5 de 8 atividades" />
          <XBody>
            <XButton text="Encerrar" onClick={() => setOpen(true)} />
            <XModal visible={isOpen} title="Quer encerrar?" onClose={() => setOpen(false)} />
          </XBody>
        </XPage>
      </div>
    </Phone>
  );
}

/** A page whose floating button and footer come only after the user has done something. */
function CollectionPage() {
  const [search, setSearch] = useState('');
  const [hasStore, setHasStore] = useState(false);
  const [hasItems, setHasItems] = useState(false);
  return (
    <Phone>
      <XPage>
        <XHeader title="Lista de pré-coleta" placeholder="Buscar na coleta" onChange={setSearch} />
        <XBody>
          <XBox gap="l">
            <XButton text="Escolher loja" onClick={() => setHasStore(true)} />
            {COLLECTED.filter((name) => name.includes(search)).map((name) => (
              <XText key={name}>{name}</XText>
            ))}
          </XBox>
        </XBody>
        {hasStore && (
          <XFloatButton icon="plus-outline" label="Incluir" onClick={() => setHasItems(true)} />
        )}
        {hasItems && (
          <XFooter>
            <XButton text="Salvar pré-coleta" size="xl" />
          </XFooter>
        )}
      </XPage>
    </Phone>
  );
}
