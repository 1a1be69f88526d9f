import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';

const folder = import.meta.dirname;
const app = join(folder, '../../../app');
const page = join(app, 'gallery.html');

/** Builds this folder's page beside the app's own, as `gallery.html`. */
export const galleryPage = (): Plugin => ({
  name: 'gallery-page',
  config: () => ({ build: { rolldownOptions: { input: [join(app, 'index.html'), page] } } }),
  resolveId: (id) => (id === page ? id : null),
  load: (id) =>
    id === page
      ? readFileSync(join(folder, 'index.html'), 'utf8').replace('./', '../house/kelpa/gallery/')
      : null,
});
