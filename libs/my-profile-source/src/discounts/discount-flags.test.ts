import secrets from '@mobile/secrets';
import { expect, test } from 'vitest';
import { defaultFlag, FLAGS } from './discount-flags';

const storeOf = (flag_idCrm: string) => ({ id: 'B031', Nome: 'Atalaia', flag_idCrm });

test('the businesses of Quenby follow it in the select, and Jemb isn’t offered', () => {
  expect(FLAGS.map(({ value }) => value).join()).toBe('QY,PT,FR,QJ,XZ,KQ,ZJ,WQ');
});

test.each([
  ['Dorsavine', storeOf(secrets.REACT_APP_STORE_API_DORSAVINE), 'XZ'],
  ['Jemb', storeOf(secrets.REACT_APP_STORE_API_JEMB), 'QY'],
  ['no store', undefined, 'QY'],
])('the discount page of a user of %s begins with the banner %s', (_, store, flag) =>
  expect(defaultFlag(store)).toBe(flag),
);
