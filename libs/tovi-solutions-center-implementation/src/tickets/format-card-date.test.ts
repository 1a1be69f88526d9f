import { expect, test } from 'vitest';
import { formatCardDate } from './format-card-date';

test.each([
  ['2024-02-05T15:00:00Z', 'Seg. 05 de Fev. de 2024'],
  ['ontem', ''],
  [undefined, ''],
])('%j stands on a card as %j', (date, text) => expect(formatCardDate(date)).toBe(text));
