import { expect, test } from 'vitest';
import type { IClearance } from './clearance';
import { isComplete, withProof } from './proof';

const once = { hash: 'a' } as IClearance;
const again = { ...once, is_repeated: true };
const address = (text: string) => new URLSearchParams(text);

test.each([
  ['a follow-up is enough', once, 'ae=false', '', '', true],
  ['else it takes words', once, 'ae=true', 'abcd', '', false],
  ['of some length', once, 'ae=true', 'abcde', '', true],
  ['what is repeated needs its quantity', again, 'ae=false', '', '', false],
  ['which is no zero', again, 'ae=false', '', '0', false],
  ['nor less', again, 'ae=false', '', '-2', false],
  ['nor a word', again, 'ae=false', '', 'três', false],
  ['but a number', again, 'ae=false', '', '2,5', true],
])('%s', (_, task, answers, action, shelfQuantity, ready) => {
  expect(isComplete(task, address(answers), { action, shelfQuantity })).toBe(ready);
});

test('the closed task tells the answers, and no more than was asked', () => {
  const typed = { action: 'Movido', shelfQuantity: '3' };
  expect(withProof(again, address('ae=true&rg=false'), typed, 'https://photo')).toEqual({
    hash: 'a',
    is_repeated: true,
    create_ae_task: false,
    create_rg_task: true,
    create_ee_task: false,
    create_sap_task: false,
    justification: 'Movido',
    reason: 'Outro ação',
    shelf_qty: 3,
    product_was_gondola: false,
    picture: 'https://photo',
  });
  const untyped = withProof(once, address('rg=true'), { action: '', shelfQuantity: '3' });
  expect(untyped).toMatchObject({ product_was_gondola: true });
  expect(untyped).not.toHaveProperty('reason');
  expect(untyped).not.toHaveProperty('shelf_qty');
});
