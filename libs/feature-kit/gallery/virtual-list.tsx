import { HeaderSectionProductList, ProductItem } from '@mobile/ondra-br-common-components';
import { XBody, XButton, XFooter, XHeader, XModal, XPage, XText } from '@team_tovi/kelpa';
import { type CSSProperties, useMemo, useState } from 'react';
import { MemoryRouter, Route, Routes, useNavigate } from 'react-router-dom';
import { VirtualList } from '../src/VirtualList';

const NAMES = [
  'Pão de Forma Integral',
  'Bolo de Cenoura',
  'Torrada Tradicional',
  'Panetone Frutas',
];
const TAGS = [{ text: 'Expira hoje', state: 'error' as const }];
const STATES = [{ text: 'Com o conferente', status: 'sky-blue' as const }];

const productAt = (number: number) => ({
  ean: 7891000100000 + number,
  name: `${NAMES[number % NAMES.length]} ${number}`,
  curve: number % 2 ? undefined : 'A',
  upperStates: number % 3 ? undefined : TAGS,
  states: number % 5 ? undefined : STATES,
});

type Product = ReturnType<typeof productAt>;

const PRODUCTS = Array.from({ length: 1000 }, (_, index) => productAt(index + 1));
const BRANDS = Array.from({ length: 500 }, (_, index) => `Marca nº ${index + 1}`);
const FULL: CSSProperties = { position: 'fixed', inset: 0 };
// Without a decision about its next version the router complains in the console.
const future = { v7_startTransition: false, v7_relativeSplatPath: false };

/**
 * A list of a thousand products. The buttons below do what happens to such a list in the app: others add rows above,
 * its order changes, or another page covers it.
 */
export default function Lists() {
  const [products, setProducts] = useState(PRODUCTS);
  const [isCovered, setCovered] = useState(false);
  return (
    <MemoryRouter future={future}>
      <div style={isCovered ? { display: 'none' } : FULL}>
        <Routes>
          <Route path="/" element={<Start />} />
          <Route
            path="/list"
            element={
              <List products={products} onChange={setProducts} onCover={() => setCovered(true)} />
            }
          />
          <Route path="/detail" element={<Detail />} />
        </Routes>
      </div>
      {isCovered && <XButton text="Descobrir" onClick={() => setCovered(false)} />}
    </MemoryRouter>
  );
}

function Start() {
  const navigate = useNavigate();
  return <XButton text="Abrir lista" onClick={() => navigate('/list')} />;
}

function Detail() {
  const navigate = useNavigate();
  return (
    <XPage>
      <XHeader title="Detalhe" onBack={() => navigate(-1)} />
    </XPage>
  );
}

interface ListProps {
  products: Product[];
  onChange(products: Product[]): void;
  onCover(): void;
}

function List({ products, onChange, onCover }: ListProps) {
  const navigate = useNavigate();
  const [isChoosing, setChoosing] = useState(false);
  const [word, setWord] = useState('');
  const found = useMemo(() => products.filter(({ name }) => name.includes(word)), [products, word]);
  /** The number of the next product that others add: from 2001 on, far from those that were there. */
  const next = products.length + 1001;
  return (
    <XPage>
      <HeaderSectionProductList
        title="Padaria"
        subtitle="Alerta de Perda de Venda"
        sticky
        showPendings
        pendings={products.length}
        onBack={() => navigate(-1)}
      />
      <XBody>
        <VirtualList
          items={found}
          keyOf={({ ean }) => ean}
          gap={16}
          scrollResetKey={word}
          renderRow={({ name, ean, curve, states, upperStates }) => (
            <ProductItem
              productDescription={name}
              ean={ean}
              curve={curve}
              states={states}
              upperStates={upperStates}
              rightArrow
              withDivider
              onClick={() => navigate('/detail')}
            />
          )}
        />
      </XBody>
      <XFooter>
        <XButton
          text="Novos acima"
          onClick={() => onChange([productAt(next), productAt(next + 1), ...products])}
        />
        <XButton text="Outra ordem" onClick={() => onChange([...products].reverse())} />
        <XButton text="Buscar" onClick={() => setWord('Cenoura 9')} />
        <XButton text="Cobrir" onClick={onCover} />
        <XButton text="Escolher" onClick={() => setChoosing(true)} />
      </XFooter>
      <XModal visible={isChoosing} size="l" title="Marca" onClose={() => setChoosing(false)}>
        <VirtualList
          items={BRANDS}
          keyOf={(brand) => brand}
          estimatedHeight={24}
          renderRow={(brand) => <XText>{brand}</XText>}
        />
      </XModal>
    </XPage>
  );
}
