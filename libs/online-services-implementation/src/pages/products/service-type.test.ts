import { expect, test } from 'vitest';
import { parseServices } from '../../figures/service-rows';
import {
  isOfType,
  parseServiceType,
  productsAddress,
  replaceServiceType,
  serviceTabsOf,
} from './service-type';

const { rows } = parseServices(
  ['GE', 'Combo Casa', 'GE', '50% & mais=1/2'].map((service_id, place) => ({
    service_id,
    service_name: `${service_id} ${place}`,
  })),
);

// In a replacement "$&" would stand for the replaced text.
test.each(['GE', 'Combo Casa', '50% & mais=1/2', '$& já'])(
  'the address of "%s" leads to its products',
  (id) => {
    const address = productsAddress('31', id);
    expect(address.split('/')).toHaveLength(5);
    expect(parseServiceType(address)).toBe(id.toLowerCase());
    expect(replaceServiceType(productsAddress('31', 'other'), id)).toBe(address);
    expect(
      rows.filter(isOfType(parseServiceType(address))).every((row) => row.invoice_type === id),
    ).toBe(true);
  },
);

test('each service has one chip, the open one first', () => {
  expect(serviceTabsOf(rows, 'combo casa').map(({ label }) => label)).toEqual([
    'Combo Casa 1',
    'GE 2',
    '50% & mais=1/2 3',
  ]);
  // An address that was typed by hand may have a "%" that isn't encoded.
  expect(parseServiceType('/online-services/products/productsByStore/storeId=31&type=50%')).toBe(
    '50%',
  );
});
