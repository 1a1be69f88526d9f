import { createFlow, type MenuEntry, MenuPage, useNavigation } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { GONDOLA, type HubFacts, MOVEMENTS, PRODUCTS, RECEIPTS } from './hubs';

const hub = (title: string, entries: MenuEntry<HubFacts>[]) => () => (
  <MenuPage title={title} entries={entries} facts={useProfile()} />
);

/** Forms for the products end here; who steps back from them would open the last one again. */
function ProductManagement() {
  const { push } = useNavigation();
  return (
    <MenuPage
      title="Gestão de produtos"
      entries={PRODUCTS}
      facts={useProfile()}
      onBack={() => push('/')}
    />
  );
}

export default createFlow({
  path: '/menu/tools',
  routes: {
    '/gondola-management': hub('Gestão de gôndola', GONDOLA),
    '/product-management': ProductManagement,
    '/goods-movement': hub('Movimentação de mercadorias', MOVEMENTS),
    '/product-received': hub('Recepção de mercadoria', RECEIPTS),
  },
});
