import { XText } from '@team_tovi/kelpa';

/** How many tasks wait. Shown as a bone until it is known. */
export const PendingLine = ({ count }: { count?: number }) => (
  <XText skeleton={count === undefined}>
    <b>{count ? `${count} ${count === 1 ? 'item' : 'itens'}` : 'Nenhum item'}</b>{' '}
    <XText color="dim">por resolver</XText>
  </XText>
);
