import { join } from 'node:path';
import { build, loadEnv } from 'vite';

const project = join(import.meta.dirname, '../..');

/** Builds a page as it goes onto phones, but with the sandbox's addresses. */
async function buildFrom(folder: string, outDir: string): Promise<string> {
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

export const buildApp = (outDir: string) => buildFrom('app', outDir);

/** One page in the app's page shell, with nothing of the app in it: what takes time on this machine without us. */
export const buildPageShell = (outDir: string) => buildFrom('scripts/bench/page-shell', outDir);
