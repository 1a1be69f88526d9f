import { existsSync } from 'node:fs';
import { join } from 'node:path';
import express, { type Request, type Response, Router } from 'express';

const DEFAULT_FOLDER = join(import.meta.dirname, '../../dist-sandbox');

/** The built app: its files, and its page for every other address. `APP_DIR` names another build. */
export function builtApp(folder = process.env.APP_DIR ?? DEFAULT_FOLDER): Router {
  const page = join(folder, 'index.html');
  if (!existsSync(page)) {
    throw new Error(`${folder} holds no app: run npm run build:sandbox first`);
  }
  const router = Router();
  const send = (file: string) => (_: Request, response: Response) =>
    response.sendFile(file, { root: folder });
  router.get('/gallery', send('gallery/index.html'));
  // Browsers may keep these files: when one changes, so does its name.
  router.use(express.static(folder, { index: false, immutable: true, maxAge: '1h' }));
  router.get('/*address', send('index.html'));
  router.get('/', send('index.html'));
  return router;
}
