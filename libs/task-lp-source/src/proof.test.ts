import { expect, test } from 'vitest';
import type { IClearance } from './clearance';
import { isComplete, withProof } from './proof';

const firstTime = { hash: 'a' } as IClearance;
const repeated = { ...firstTime, is_repeated: true };
const address = (text: string) => new URLSearchParams(text);

interface Ending {
  task?: IClearance;
  /** As the address has them. "ae=false": the stock is wrong, and a task to adjust it follows. */
  answers?: string;
  /** What else the user has done, in words. */
  action?: string;
  shelfQuantity?: string;
  isReady: boolean;
}

const ENDINGS: Record<string, Ending> = {
  'a task follows, and no words are needed': { isReady: true },
  'no task follows, and the text is too short': {
    answers: 'ae=true',
    action: 'abcd',
    isReady: false,
  },
  'no task follows, and the text is long enough': {
    answers: 'ae=true',
    action: 'abcde',
    isReady: true,
  },
  'on clearance again, without a quantity': { task: repeated, isReady: false },
  'on clearance again, with none on the shelf': {
    task: repeated,
    shelfQuantity: '0',
    isReady: false,
  },
  'on clearance again, with less than none': {
    task: repeated,
    shelfQuantity: '-2',
    isReady: false,
  },
  'on clearance again, with a word': { task: repeated, shelfQuantity: 'três', isReady: false },
  'on clearance again, with a quantity': { task: repeated, shelfQuantity: '2,5', isReady: true },
};

test.each(Object.entries(ENDINGS))('whether a task can be closed: %s', (_, ending) => {
  const {
    task = firstTime,
    answers = 'ae=false',
    action = '',
    shelfQuantity = '',
    isReady,
  } = ending;
  expect(isComplete(task, address(answers), { action, shelfQuantity })).toBe(isReady);
});

test('the closed task has the user’s answers, and no fields for what was not asked', () => {
  const typed = { action: 'Movido', shelfQuantity: '3' };
  expect(withProof(repeated, address('ae=true&rg=false'), typed, 'https://photo')).toEqual({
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
  const untyped = withProof(firstTime, address('rg=true'), { action: '', shelfQuantity: '3' });
  expect(untyped).toMatchObject({ product_was_gondola: true });
  expect(untyped).not.toHaveProperty('reason');
  expect(untyped).not.toHaveProperty('shelf_qty');
});
