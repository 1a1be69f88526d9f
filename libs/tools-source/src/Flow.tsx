import { createFlow, type MenuEntry, MenuPage, useNavigation } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { GONDOLA, type HubFacts, MOVEMENTS, PRODUCTS, RECEIPTS } from './hubs';

/** A page with the tools of one group. */
const hub = (title: string, entries: MenuEntry<HubFacts>[]) => () => (
  <MenuPage title={title} entries={entries} profile={useProfile()} />
);

/**
 * Leads back to the home screen, not to the page before: some tools lead here when they end, and that page would be
 * their form.
 */
function ProductManagement() {
  const { push } = useNavigation();
  return (
    <MenuPage
      title="Gestão de produtos"
      entries={PRODUCTS}
      profile={useProfile()}
      onBack={() => push('/')}
    />
  );
}

/** The hubs of the tools: pages that the home screen opens, each with the tools of one group. */
export default createFlow({
  path: '/menu/tools',
  routes: {
    '/gondola-management': hub('Gestão de gôndola', GONDOLA),
    '/product-management': ProductManagement,
    '/goods-movement': hub('Movimentação de mercadorias', MOVEMENTS),
    '/product-received': hub('Recepção de mercadoria', RECEIPTS),
  },
});
