import { XText } from '@team_tovi/kelpa';

/** How much there is to do; nothing is claimed before it is known. */
export const PendingLine = ({ count }: { count?: number }) => (
  <XText skeleton={count === undefined}>
    <b>{count ? `${count} ${count === 1 ? 'item' : 'itens'}` : 'Nenhum item'}</b>{' '}
    <XText color="dim">por resolver</XText>
  </XText>
);
