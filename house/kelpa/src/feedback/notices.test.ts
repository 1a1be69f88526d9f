import { expect, test } from 'vitest';
import { type NoticeType, type StandingNotice, withNotice } from './notices';

const notice = (id: number, type: NoticeType, text = `${type} ${id}`): StandingNotice => ({
  id,
  type,
  text,
});
const saved = notice(1, 'success', 'Salvo');
const conflict = notice(2, 'warning', 'Já aprovado');
const failed = notice(3, 'error', 'Sem conexão');
const busy = notice(4, 'loading', 'Processando...');

test.each([
  ['stands beside others', [conflict], saved, [2, 1]],
  ['takes the place of a loading one', [saved, busy], failed, [1, 3]],
  ['a loading one takes that of another', [busy], notice(9, 'loading', 'Atualizando...'), [9]],
  [
    'pushes the oldest out when three stand',
    [saved, conflict, failed],
    notice(9, 'info'),
    [2, 3, 9],
  ],
  ['renews the one that says the same', [saved, failed], { ...saved, id: 9 }, [1, 3]],
  ['renews a loading one that says the same', [busy], { ...busy, id: 9 }, [4]],
  ['of another type adds the same text', [saved], notice(9, 'error', 'Salvo'), [1, 9]],
])('a new notice %s', (_, standing, next, ids) => {
  expect(withNotice(standing, next).map(({ id }) => id)).toEqual(ids);
});
