import { readFile } from 'node:fs/promises';
import type { Server } from 'node:http';
import { join } from 'node:path';
import { Router } from 'express';
import type { Plugin } from 'vite';
import { installFakeCamera } from './fake-camera';

const root = join(import.meta.dirname, '../..');
const gallery = join(root, 'house/kelpa/gallery');

/** Whoever tries the app in a browser can take photos, too. `tsx` leaves calls of `__name` in each function. */
const withCamera: Plugin = {
  name: 'with-camera',
  transformIndexHtml: () => [
    {
      tag: 'script',
      attrs: { type: 'module' },
      children: `const __name = (it) => it; (${installFakeCamera})();`,
    },
  ],
};

/** The app as its sources stand, brought up to date in the browser at every change. */
export async function liveApp(http: Server): Promise<Router> {
  const { createServer } = await import('vite');
  const vite = await createServer({
    configFile: join(root, 'vite.config.ts'),
    mode: 'sandbox',
    plugins: [withCamera],
    server: { middlewareMode: true, hmr: { server: http } },
    appType: 'spa',
  });
  const router = Router();
  router.get('/gallery', async (request, response) => {
    const page = await readFile(join(gallery, 'index.html'), 'utf8');
    // Vite serves files from outside of the app's folder under `/@fs`.
    const html = page.replace('./main.tsx', `/@fs${gallery}/main.tsx`);
    response.type('html').send(await vite.transformIndexHtml(request.originalUrl, html));
  });
  router.use(vite.middlewares);
  http.once('close', () => void vite.close());
  return router;
}
