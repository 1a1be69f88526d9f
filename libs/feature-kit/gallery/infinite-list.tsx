import { XBody, XButton, XFooter, XPage, XText } from '@team_tovi/kelpa';
import { type CSSProperties, useState } from 'react';
import { MemoryRouter } from 'react-router-dom';
import { InfiniteList } from '../src/InfiniteList';
import { VirtualList } from '../src/VirtualList';

/** Rows loaded at once. */
const PAGE = 20;
/** The lists to choose from, with their number of rows at first. */
const STARTS = { 'A página rola': 5, 'A lista rola': 100, 'A lista está vazia': 0 };
type Start = keyof typeof STARTS;
const FULL: CSSProperties = { position: 'fixed', inset: 0 };
const ROW: CSSProperties = { height: 40 };
// Without a decision about its next version the router complains in the console.
const future = { v7_startTransition: false, v7_relativeSplatPath: false };

/** Lists that load more rows at their end, with a button that cuts the line. */
export default function Lists() {
  const [start, setStart] = useState<Start>();
  return (
    <MemoryRouter future={future}>
      <div style={FULL}>
        {start ? (
          <List start={start} />
        ) : (
          Object.keys(STARTS).map((text) => (
            <XButton key={text} text={text} onClick={() => setStart(text as Start)} />
          ))
        )}
        {start && <XButton text="Fechar" onClick={() => setStart(undefined)} />}
      </div>
    </MemoryRouter>
  );
}

function List({ start }: { start: Start }) {
  const [count, setCount] = useState(STARTS[start]);
  const [isOffline, setOffline] = useState(false);
  const [asked, setAsked] = useState(0);
  const rows = Array.from({ length: count }, (_, row) => `Linha ${row + 1}`);
  return (
    <XPage style={{ bottom: 60 }}>
      <XBody>
        <InfiniteList
          hasMore={count < 120}
          // With a key, the list scrolls by itself.
          restoreKey={start === 'A página rola' ? undefined : 'gallery-offset'}
          loadMore={() => {
            setAsked((times) => times + 1);
            if (!isOffline) setCount((now) => now + PAGE);
            return !isOffline;
          }}
        >
          <VirtualList
            items={rows}
            keyOf={(row) => row}
            estimatedHeight={40}
            renderRow={(row) => <XText style={ROW}>{row}</XText>}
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
