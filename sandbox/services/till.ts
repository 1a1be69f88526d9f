import { findProductByEan } from '../group/products';
import { getStoreProduct, hasProduct } from '../group/store-products';
import { getStoreNumber, type Store, stores } from '../group/stores';
import { DAY_MS } from '../server/dates';
import type { Service, ServiceRequest } from '../server/service';
import type { World } from '../server/world';

const createUnknown = (ean: string) => ({
  codigoBarras: ean,
  produtoCodigo: '',
  produtoDescricaoCurta: '',
  produtoDescricaoLonga: '',
  secaoDescricao: '',
  valorOferta: 0,
  valorOriginal: 0,
  promoAtivo: 0,
  validadeOfertaInicial: '',
  validadeOfertaFinal: '',
});

/** The price on the shelf, but for products whose `trait` says otherwise. */
function tillPrice(world: World, store: Store | undefined, ean: string) {
  const product = findProductByEan(ean);
  if (!store || !hasProduct(store, product) || product.trait === 'unknownAtTill')
    return createUnknown(ean);
  const shelf = getStoreProduct(world, store, product);
  const hasOffer = shelf.promotionType !== '';
  const inDays = (days: number) =>
    new Date(world.startedAt.getTime() + days * DAY_MS).toISOString();
  const difference = product.trait === 'tillPriceDiffers' ? 1.5 : 0;
  return {
    codigoBarras: String(product.ean),
    produtoCodigo: String(product.sku),
    produtoDescricaoCurta: shelf.shortName,
    produtoDescricaoLonga: shelf.longName.toUpperCase(),
    secaoDescricao: shelf.sectionValue,
    valorOferta: hasOffer ? Number(shelf.priceCurrent) : 0,
    valorOriginal: Number(shelf.priceRegular) + difference,
    promoAtivo: hasOffer && product.trait !== 'offerSwitchedOff' ? 1 : 0,
    validadeOfertaInicial: hasOffer ? inDays(-3) : '',
    validadeOfertaFinal: hasOffer ? inDays(5) : '',
  };
}

function findPrices({ world, body }: ServiceRequest) {
  const store = [...stores(world).values()].find(
    ({ id }) => getStoreNumber(id) === body.codigoLoja,
  );
  return body.listaEans.map((ean: string) => tillPrice(world, store, ean));
}

export const till: Service = { base: '/svc/pos', withToken: { 'POST /consult/item': findPrices } };
