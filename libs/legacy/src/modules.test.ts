import { expect, test } from 'vitest';
import list from './modules.ts?raw';

const indexes = import.meta.glob<string>('../../*/src/index.ts', {
  eager: true,
  import: 'default',
  query: '?raw',
});

test('every library with a module is in the list: otherwise its menu entry leads to "Página não encontrada"', () => {
  const libraries = Object.entries(indexes).flatMap(([file, index]) =>
    index.includes('createModule(') ? (file.split('/')[2] ?? []) : [],
  );
  expect(libraries).toContain('approval-fb60-implementation');
  expect(libraries.filter((name) => !list.includes(`'@mobile/${name}'`))).toEqual([]);
});
