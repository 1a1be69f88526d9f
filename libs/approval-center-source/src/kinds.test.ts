import type { FeatureModule } from '@mobile/feature-kit';
import { expect, test } from 'vitest';
import { KINDS } from './kinds';

const libraries = import.meta.glob<FeatureModule>('../../approval-*/src/index.ts', {
  eager: true,
  import: 'default',
});

test('every kind of approvals has a card, since nothing else leads to its documents', () => {
  const paths = Object.values(libraries).flatMap((module) =>
    module && 'pendings' in module ? [module.defaultPath] : [],
  );
  expect(paths).toContain('/approval/fb60');
  expect(KINDS.map(({ path }) => path)).toEqual(expect.arrayContaining(paths));
});
