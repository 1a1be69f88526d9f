import { expect, test } from 'vitest';
import { canSend } from './can-send';
import { chooseMotive } from './choose-motive';
import { findExpiryProblem } from './find-expiry-problem';
import { marginPercent, marginValue } from './margin';
import { requestItems } from './request-items';
import { EMPTY_REQUEST, type TypedRequest } from './typed-request';

const NOW = new Date(2026, 9, 16, 14, 30);
/** The day that is so many days from now, as the calendar gives it: midnight on this device. */
const ahead = (days: number) => new Date(2026, 9, 16 + days).toISOString();

const typed = (part: Partial<TypedRequest>): TypedRequest => ({
  ...EMPTY_REQUEST,
  suggestedPrice: '10',
  ...part,
});

// The PMZ is the price without any margin.
test.each([
  { pmz: '8.00', price: '10', percent: '20.00', value: '2.00' },
  { pmz: '8.00', price: '6.4', percent: '-25.00', value: '-1.60' },
  { pmz: '8', price: '8.00', percent: '0.00', value: '0.00' },
  { pmz: '8.995', price: '10', percent: '10.05', value: '1.01' },
  { price: '10' },
  { pmz: '8' },
  { pmz: '8', price: '0.00' },
])(
  'with the PMZ $pmz a price of $price leaves $percent %% or R$ $value',
  ({ pmz, price, percent, value }) => {
    expect([marginPercent(pmz, price), marginValue(pmz, price)]).toEqual([percent, value]);
  },
);

// Overstocked products that expire in less than 35 days are left to the validity brigade, those of bad quality aren't.
test.each([
  ['overstocked_product', -1, 'expired'],
  ['overstocked_product', 0, 'expired'],
  ['overstocked_product', 1, 'brigade'],
  ['overstocked_product', 34, 'brigade'],
  ['overstocked_product', 35, undefined],
  ['bad_quality', 0, 'expired'],
  ['bad_quality', 1, undefined],
] as const)('%s that expires in %i days: %s', (motive, days, verdict) => {
  expect(findExpiryProblem({ motive, productValidity: ahead(days) }, NOW)).toBe(verdict);
});

test('another motive keeps only the answers that it also offers', () => {
  const offer = typed({
    motive: 'wrong_promotional_price',
    selectedWrongPromoPrice: ['radio', 'family_price', 'other'],
    otherWrongPromoPrice: 'Fachada',
    selectedWhatIsWrong: 'direct',
  });
  // A motive that doesn't ask for these answers keeps them for the next one.
  const between = chooseMotive(offer, 'regular_price', true);
  expect(between.selectedWhatIsWrong).toBe('direct');
  const card = chooseMotive(between, 'wrong_card_campaing', true);
  expect(card).toMatchObject({
    selectedWrongPromoPrice: ['radio', 'other'],
    otherWrongPromoPrice: 'Fachada',
    selectedWhatIsWrong: '',
  });
  expect(canSend(card, 'ADEGA', NOW)).toBe(false);
  // Both motives offer "mechanic", so it stays.
  const both = { ...offer, selectedWhatIsWrong: 'mechanic' };
  expect(chooseMotive(both, 'wrong_card_campaing', true).selectedWhatIsWrong).toBe('mechanic');
});

const surplus = { priceValidity: '24', qtdExcedente: 3 };

// The columns: the motive, its answers, and the product's section. Fruit and vegetables need no expiry date.
test.each<[string, Partial<TypedRequest>, string?]>([
  ['wrong_promotional_price', { selectedWrongPromoPrice: ['app'], selectedWhatIsWrong: 'card' }],
  ['regular_price', { selectedWrongRegularPrice: ['variation'] }],
  ['reaction_competitive_offer', { concorrente: 'Vizinho', priceValidity: '48' }],
  ['overstocked_product', { ...surplus, productValidity: ahead(35) }],
  ['overstocked_product', surplus, 'HORTIFRUTI'],
  ['bad_quality', surplus],
])(
  'a request for %s can be sent once all its questions are answered',
  (motive, answers, section = 'ADEGA') => {
    const whole = typed({ motive: motive as TypedRequest['motive'], ...answers });
    expect(canSend(whole, section, NOW)).toBe(true);
    expect(canSend({ ...whole, suggestedPrice: '0.00' }, section, NOW)).toBe(false);
    for (const name of Object.keys(answers) as (keyof TypedRequest)[]) {
      const without = { ...whole, [name]: EMPTY_REQUEST[name] };
      expect(canSend(without, section, NOW), `without ${name}`).toBe(false);
    }
  },
);

test('a request holds what its motive asks for, and nothing that was typed for another', () => {
  const all = typed({
    ...surplus,
    selectedWrongPromoPrice: ['radio'],
    selectedWhatIsWrong: 'card',
    selectedWrongRegularPrice: ['variation'],
    concorrente: 'Vizinho',
  });
  const sent = (motive: TypedRequest['motive'], pmz?: string) =>
    JSON.parse(JSON.stringify(requestItems({ ...all, motive }, pmz)));
  const nowhere = { price_type: [], price_place: [] };
  expect(sent('regular_price', '8')).toEqual({
    motive_type: 'regular_price',
    proposed_price: 10,
    proposed_margin: '20.00',
    price_type: ['variation'],
    price_place: [],
  });
  expect(sent('reaction_competitive_offer')).toEqual({
    motive_type: 'reaction_competitive_offer',
    proposed_price: 10,
    proposed_margin: null,
    ...nowhere,
    competitor_name: 'Vizinho',
    price_validity: 24,
  });
  expect(sent('bad_quality')).toMatchObject({ ...nowhere, bad_quality: 3, price_validity: 24 });
  expect(sent('wrong_card_campaing')).not.toHaveProperty('price_validity');
});
