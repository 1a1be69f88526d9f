import { productWith } from '../../../group/products';
import { createRandom } from '../../../server/random';
import { roundToCents } from '../../../server/round-to-cents';
import { competitors } from '../../params/competitors';
import { keepPhoto } from '../../pictures/shelf-photo';
import { DAY_MINUTES, HOUR_MINUTES, type Shop } from './shop';

/** All requests are the manager's, since the app shows people only their own. */
const MANAGER = {
  user_name: 'Marina Araújo',
  user: 'MARAUJO',
  user_role: 'GERENTE DE LOJA',
  generate_by: 'app',
};

const figures = (shop: Shop) => ({
  margin_current: shop.random.int(1200, 3600) / 100,
  margin_regular: shop.random.int(2000, 3800) / 100,
  stock_days_current: String(shop.random.int(2, 40)),
});

/** Prices that the manager has seen at competitors (`apc`). */
export function competitorPrices(shop: Shop): void {
  const { random, world, store } = shop;
  const known = competitors(world, store.UF, store.Cidade);
  const states = ['PENDING', 'COMPLETED', 'PENDING', 'COMPLETED', 'CANCELED', 'PENDING'];
  states.forEach((state, i) => {
    const age = random.int(HOUR_MINUTES, 9 * DAY_MINUTES);
    const competitor = known[i % known.length];
    const task = shop.add('apc', age, {
      ...MANAGER,
      ...figures(shop),
      origin: i % 2 ? 'CM' : 'APC',
      competitor_id: competitor?._id,
      competitor_description: competitor?.description,
      is_promotion: i % 3 === 0,
      comments: i % 2 ? 'Preço na ponta de gôndola.' : '',
      state,
      ...(state === 'COMPLETED' && {
        date_closed: shop.ago(age / 3),
        response_to_store: 'Preço ajustado para acompanhar a concorrência.',
      }),
      ...(state === 'CANCELED' && { date_closed: shop.ago(age / 3) }),
    });
    task.picture = keepPhoto(world, `taskAPC/${store.id}/${task.ean}_${i}.jpeg`, random);
    task.price_pdv = task.current_price;
    task.price_competitor = roundToCents(task.current_price * 0.91);
  });
}

const MOTIVES = [
  {
    motive_type: 'wrong_promotional_price',
    price_type: ['direct'],
    price_place: ['magazine', 'app'],
  },
  { motive_type: 'regular_price', price_type: ['family_price'] },
  {
    motive_type: 'reaction_competitive_offer',
    competitor_name: 'ATACADO DO VALE',
    price_validity: 48,
  },
  { motive_type: 'overstocked_product', overstocked: 96, price_validity: 72 },
  { motive_type: 'wrong_card_campaing', price_type: ['card'], price_place: ['radio'] },
  { motive_type: 'bad_quality', bad_quality: 14, price_validity: 24 },
];

const ANSWERS = [
  { internal_status: 'SENDED_TO_ERP', response: { comment: 'Preço enviado para a loja.' } },
  { internal_status: 'REJECTED', response: { comment: 'O preço atual já é o da campanha.' } },
  { internal_status: 'JUSTIFIED_COMPLETED', response: { comment: '' } },
];

/**
 * The ERP writes product names in capitals. Requests for price changes keep them like that, and are searched by them.
 */
export const inCapitals = (name = ''): string => name.toUpperCase();

/** Requests for another selling price (`sap`), with every motive, open and answered. */
export function priceChanges(shop: Shop): void {
  const { random, store, world } = shop;
  shop.times(MOTIVES.length * 2, (i) => {
    const isAnswered = i >= MOTIVES.length;
    const age = random.int(HOUR_MINUTES, 4.5 * DAY_MINUTES);
    const task = shop.add(
      'sap',
      age,
      {
        ...MANAGER,
        ...figures(shop),
        origin: 'APP',
        comments: i % 2 ? '' : 'Cliente reclamou no caixa.',
        ...(isAnswered && { ...ANSWERS[i % ANSWERS.length], ...shop.closed(age / 3) }),
      },
      i === 0 ? productWith('tillPriceDiffers') : undefined,
    );
    task.product_name = inCapitals(task.product_name);
    const photo = `taskSAP/${store.id}/${task.ean}_${i}.jpeg`;
    task.picture = i % 2 ? '' : keepPhoto(world, photo, createRandom(photo));
    task.price_pdv = task.current_price;
    task.price_pmz = roundToCents(task.current_price * 0.78);
    task.request = {
      price_type: [],
      price_place: [],
      proposed_price: roundToCents(task.current_price * 0.9),
      proposed_margin: 14.2,
      stores: store.id,
      ...MOTIVES[i % MOTIVES.length],
      // The overstocked product also has an expiry date.
      ...(i % MOTIVES.length === 3 && { product_validity: shop.ahead(25).toISOString() }),
    };
  });
}
