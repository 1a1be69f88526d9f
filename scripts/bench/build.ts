import { join } from 'node:path';
import { build, loadEnv } from 'vite';

const project = join(import.meta.dirname, '../..');

/** Builds a page as it goes onto phones, but with the sandbox's addresses. */
async function buildPage(folder: string, outDir: string): Promise<string> {
  Object.assign(process.env, loadEnv('sandbox', project, ''));
  await build({
    configFile: join(project, 'vite.config.ts'),
    root: join(project, folder),
    mode: 'production',
    logLevel: 'error',
    build: { outDir, emptyOutDir: true },
  });
  return outDir;
}

export const buildApp = (outDir: string) => buildPage('app', outDir);

/** Builds a page with the app's page shell and nothing of the app. It shows what takes time even without the app. */
export const buildPageShell = (outDir: string) => buildPage('scripts/bench/page-shell', outDir);
