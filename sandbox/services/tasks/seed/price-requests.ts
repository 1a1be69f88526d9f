import { findProductByTrait } from '../../../group/products';
import { createRandom } from '../../../server/random';
import { roundToCents } from '../../../server/round-to-cents';
import { findCompetitors } from '../../params/competitors';
import { storeShelfPhoto } from '../../pictures/shelf-photo';
import { MINUTES_PER_DAY, MINUTES_PER_HOUR, type TaskSeeder } from './task-seeder';

/** All requests are the manager's, since the app shows people only their own. */
const MANAGER = {
  user_name: 'Marina Araújo',
  user: 'MARAUJO',
  user_role: 'GERENTE DE LOJA',
  generate_by: 'app',
};

const createFigures = (seeder: TaskSeeder) => ({
  margin_current: seeder.random.int(1200, 3600) / 100,
  margin_regular: seeder.random.int(2000, 3800) / 100,
  stock_days_current: String(seeder.random.int(2, 40)),
});

/** Prices that the manager has seen at competitors (`apc`). */
export function addCompetitorPrices(seeder: TaskSeeder): void {
  const { random, world, store } = seeder;
  const competitors = findCompetitors(world, store.UF, store.Cidade);
  const states = ['PENDING', 'COMPLETED', 'PENDING', 'COMPLETED', 'CANCELED', 'PENDING'];
  states.forEach((state, i) => {
    const minutesOld = random.int(MINUTES_PER_HOUR, 9 * MINUTES_PER_DAY);
    const competitor = competitors[i % competitors.length];
    const task = seeder.addOfAge('apc', minutesOld, {
      ...MANAGER,
      ...createFigures(seeder),
      origin: i % 2 ? 'CM' : 'APC',
      competitor_id: competitor?._id,
      competitor_description: competitor?.description,
      is_promotion: i % 3 === 0,
      comments: i % 2 ? 'Preço na ponta de gôndola.' : '',
      state,
      ...(state === 'COMPLETED' && {
        date_closed: seeder.minutesAgo(minutesOld / 3),
        response_to_store: 'Preço ajustado para acompanhar a concorrência.',
      }),
      ...(state === 'CANCELED' && { date_closed: seeder.minutesAgo(minutesOld / 3) }),
    });
    task.picture = storeShelfPhoto(world, `taskAPC/${store.id}/${task.ean}_${i}.jpeg`, random);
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
    price_validity: 48, // hours
  },
  { motive_type: 'overstocked_product', overstocked: 96, price_validity: 72 },
  { motive_type: 'wrong_card_campaing', price_type: ['card'], price_place: ['radio'] },
  // So many pieces are of bad quality.
  { motive_type: 'bad_quality', bad_quality: 14, price_validity: 24 },
];

/** Granted, refused, granted without a comment. */
const ANSWERS = [
  { internal_status: 'SENDED_TO_ERP', response: { comment: 'Preço enviado para a loja.' } },
  { internal_status: 'REJECTED', response: { comment: 'O preço atual já é o da campanha.' } },
  { internal_status: 'JUSTIFIED_COMPLETED', response: { comment: '' } },
];

/**
 * The ERP writes product names in capitals. Requests for price changes keep them like that, and are searched by them.
 */
export const toErpName = (name = ''): string => name.toUpperCase();

/** Requests for another selling price (`sap`), with every motive, open and answered. */
export function addPriceChanges(seeder: TaskSeeder): void {
  const { random, store, world } = seeder;
  seeder.times(MOTIVES.length * 2, (i) => {
    const isAnswered = i >= MOTIVES.length;
    const minutesOld = random.int(MINUTES_PER_HOUR, 4.5 * MINUTES_PER_DAY);
    const task = seeder.addOfAge(
      'sap',
      minutesOld,
      {
        ...MANAGER,
        ...createFigures(seeder),
        origin: 'APP',
        comments: i % 2 ? '' : 'Cliente reclamou no caixa.',
        ...(isAnswered && {
          ...ANSWERS[i % ANSWERS.length],
          ...seeder.closedMinutesAgo(minutesOld / 3),
        }),
      },
      i === 0 ? findProductByTrait('tillPriceDiffers') : undefined,
    );
    task.product_name = toErpName(task.product_name);
    const photo = `taskSAP/${store.id}/${task.ean}_${i}.jpeg`;
    // With random numbers of its own, the photo changes none of the others.
    task.picture = i % 2 ? '' : storeShelfPhoto(world, photo, createRandom(photo));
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
      ...(i % MOTIVES.length === 3 && { product_validity: seeder.inDays(25).toISOString() }),
    };
  });
}
