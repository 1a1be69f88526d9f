import { mkdirSync, renameSync, rmSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { Plugin } from 'vite';

/**
 * Makes the maps by which a crash report can be read, and puts them beside the app's folder: what lies in it goes onto
 * phones.
 */
export const sourceMaps = (): Plugin => ({
  name: 'source-maps',
  apply: 'build',
  config: () => ({ build: { sourcemap: 'hidden' } }),
  writeBundle({ dir = '' }, bundle) {
    const folder = `${dir}-source-maps`;
    rmSync(folder, { recursive: true, force: true });
    mkdirSync(folder);
    for (const file of Object.keys(bundle)) {
      if (file.endsWith('.map')) renameSync(join(dir, file), join(folder, basename(file)));
    }
  },
});
