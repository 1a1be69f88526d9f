import { XBody, XButton, XFooter, XPage, XText } from '@team_tovi/kelpa';
import { type CSSProperties, useState } from 'react';
import { MemoryRouter } from 'react-router-dom';
import { InfiniteList } from '../src/InfiniteList';
import { VirtualList } from '../src/VirtualList';

const PAGE = 20;
const FULL: CSSProperties = { position: 'fixed', inset: 0 };
const ROW: CSSProperties = { height: 40 };
const future = { v7_startTransition: false, v7_relativeSplatPath: false };

export default function Lists() {
  const [scrolls, setScrolls] = useState<'page' | 'own'>();
  return (
    <MemoryRouter future={future}>
      <div style={FULL}>
        {scrolls ? (
          <List restoreKey={scrolls === 'own' ? 'gallery-offset' : undefined} />
        ) : (
          <>
            <XButton text="A página rola" onClick={() => setScrolls('page')} />
            <XButton text="A lista rola" onClick={() => setScrolls('own')} />
          </>
        )}
        {scrolls && <XButton text="Fechar" onClick={() => setScrolls(undefined)} />}
      </div>
    </MemoryRouter>
  );
}

function List({ restoreKey }: { restoreKey?: string }) {
  const [count, setCount] = useState(restoreKey ? 100 : 5);
  const [isOffline, setOffline] = useState(false);
  const [asked, setAsked] = useState(0);
  const rows = Array.from({ length: count }, (_, row) => `Linha ${row + 1}`);
  return (
    <XPage style={{ bottom: 60 }}>
      <XBody>
        <InfiniteList
          hasMore={count < 120}
          restoreKey={restoreKey}
          loadMore={() => {
            setAsked((times) => times + 1);
            if (!isOffline) setCount((now) => now + PAGE);
            return !isOffline;
          }}
        >
          <VirtualList
            items={rows}
            keyOf={(row) => row}
            estimate={40}
            row={(row) => <XText style={ROW}>{row}</XText>}
          />
        </InfiniteList>
      </XBody>
      <XFooter>
        <XText>{`${count} linhas, pedidas ${asked} vezes`}</XText>
        <XButton
          text={isOffline ? 'Ligar a rede' : 'Desligar a rede'}
          onClick={() => setOffline(!isOffline)}
        />
      </XFooter>
    </XPage>
  );
}
