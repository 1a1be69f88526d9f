import { expect, test } from 'vitest';
import { addNotice, type NoticeType, type VisibleNotice } from './notices';

const notice = (id: number, type: NoticeType, text = `${type} ${id}`): VisibleNotice => ({
  id,
  type,
  text,
});
const saved = notice(1, 'success', 'Salvo');
const conflict = notice(2, 'warning', 'Já aprovado');
const failed = notice(3, 'error', 'Sem conexão');
const busy = notice(4, 'loading', 'Processando...');

// The case, the notices that stand, the new one, and the ids of those that stand afterwards.
test.each([
  ['a new notice stands beside the others', [conflict], saved, [2, 1]],
  ['a result takes the place of a loading notice', [saved, busy], failed, [1, 3]],
  [
    'a loading notice takes the place of another',
    [busy],
    notice(9, 'loading', 'Atualizando...'),
    [9],
  ],
  [
    'a fourth notice pushes the oldest one out',
    [saved, conflict, failed],
    notice(9, 'info'),
    [2, 3, 9],
  ],
  ['a notice with the same text renews the old one', [saved, failed], { ...saved, id: 9 }, [1, 3]],
  ['a loading notice with the same text renews the old one', [busy], { ...busy, id: 9 }, [4]],
  [
    'the same text with another type is a notice of its own',
    [saved],
    notice(9, 'error', 'Salvo'),
    [1, 9],
  ],
])('%s', (_, standing, next, ids) => {
  expect(addNotice(standing, next).map(({ id }) => id)).toEqual(ids);
});
