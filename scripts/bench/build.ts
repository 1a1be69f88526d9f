import { join } from 'node:path';
import { build, loadEnv } from 'vite';

const project = join(import.meta.dirname, '../..');

/** Builds as for the phones, but with the sandbox's addresses. */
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

/** One page in the app's page shell, with nothing of the app: what this machine can't do without. */
export const buildPageShell = (outDir: string) => buildFrom('scripts/bench/page-shell', outDir);
