import { expect, test } from 'vitest';
import { typingRun } from './typing-run';

test('the keys of a scanner count as one entry, apart from what was typed or pasted before', () => {
  const run = typingRun<string>();
  const press = (at: number, value: string) => {
    run.keyDown(at, value);
    return run.beforeChange(value);
  };
  expect(press(0, '')).toBe('');
  expect([press(900, '3'), press(910, '37'), press(920, '378')]).toEqual(['3', '3', '3']);
  // The "3" is pasted. A scan follows at once.
  expect(run.beforeChange('3')).toBe('3');
  expect([press(930, '12'), press(940, '127')]).toEqual(['12', '12']);
  run.end();
  expect(press(950, '5')).toBe('5');
});
