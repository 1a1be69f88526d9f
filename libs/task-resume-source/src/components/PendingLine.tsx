import { XText } from '@team_tovi/kelpa';

/** How many tasks wait. A grey bar stands for the text until that is known. */
export const PendingLine = ({ count }: { count?: number }) => (
  <XText skeleton={count === undefined}>
    <b>{count ? `${count} ${count === 1 ? 'item' : 'itens'}` : 'Nenhum item'}</b>{' '}
    <XText color="dim">por resolver</XText>
  </XText>
);
