import { join } from 'node:path';
import { build, type Plugin } from 'vite';

const folder = import.meta.dirname;

/** Builds the gallery beside the app. The app itself stays as it ships, without a trace of the gallery. */
export const galleryPage = (): Plugin => ({
  name: 'gallery-page',
  apply: 'build',
  async writeBundle({ dir = '' }) {
    await build({
      configFile: join(folder, '../../../vite.config.ts'),
      // Only the mode "sandbox" has this plugin, so the gallery's build doesn't start another one.
      mode: 'gallery',
      root: folder,
      base: '/gallery/',
      logLevel: 'warn',
      // Some sections load the styles of whole pages. With one style sheet for all sections, the others would get them,
      // too.
      build: { outDir: join(dir, 'gallery'), cssCodeSplit: true },
    });
  },
});
