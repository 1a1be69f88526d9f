import { productWithEan } from '../group/products';
import { hasProduct, onShelf } from '../group/shelf';
import { type Store, storeNumber, stores } from '../group/stores';
import { DAY_MS } from '../server/dates';
import type { Service, ServiceRequest } from '../server/service';
import type { World } from '../server/world';

const unknown = (ean: string) => ({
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

/** What the tills of a store charge: the price on the shelf, but for products whose `trait` says otherwise. */
function tillPrice(world: World, store: Store | undefined, ean: string) {
  const product = productWithEan(ean);
  if (!store || !hasProduct(store, product) || product.trait === 'unknownAtTill')
    return unknown(ean);
  const shelf = onShelf(world, store, product);
  const hasOffer = shelf.promotionType !== '';
  const day = (days: number) => new Date(world.startedAt.getTime() + days * DAY_MS).toISOString();
  const differs = product.trait === 'tillPriceDiffers' ? 1.5 : 0;
  return {
    codigoBarras: String(product.ean),
    produtoCodigo: String(product.sku),
    produtoDescricaoCurta: shelf.shortName,
    produtoDescricaoLonga: shelf.longName.toUpperCase(),
    secaoDescricao: shelf.sectionValue,
    valorOferta: hasOffer ? Number(shelf.priceCurrent) : 0,
    valorOriginal: Number(shelf.priceRegular) + differs,
    promoAtivo: hasOffer && product.trait !== 'offerSwitchedOff' ? 1 : 0,
    validadeOfertaInicial: hasOffer ? day(-3) : '',
    validadeOfertaFinal: hasOffer ? day(5) : '',
  };
}

function consult({ world, body }: ServiceRequest) {
  const store = [...stores(world).values()].find(({ id }) => storeNumber(id) === body.codigoLoja);
  return body.listaEans.map((ean: string) => tillPrice(world, store, ean));
}

/** The tills of all stores. */
export const till: Service = { base: '/svc/pos', bearer: { 'POST /consult/item': consult } };
