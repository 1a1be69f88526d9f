import react from '@vitejs/plugin-react';
import { loadEnv } from 'vite';
import { defineConfig } from 'vitest/config';
import { contentSecurity } from './app/content-security.ts';
import { quickStart } from './app/quick-start.ts';
import { componentFactories, shakableIonic } from './app/shakable-ionic.ts';
import { sourceMaps } from './app/source-maps.ts';
import { galleryPage } from './house/kelpa/gallery/page.ts';
import { settingsFrom } from './libs/secrets/config/settings.ts';

// These files only define things, and do nothing by being loaded. So the build can leave out what the app's start
// doesn't use. The files of the shell (`legacy`) do more.
const definitions = /\/(house|libs)\/(?!legacy\/)[^/]+\/src\/.*\.tsx?$/;

/** Unit tests that start a server or change the time zone, which takes a whole process. */
const OWN_PROCESS = [
  'sandbox/**/*.test.ts',
  'house/kelpa/src/inputs/days.test.ts',
  'libs/approval-kind/src/rules/formats.test.ts',
  'libs/checklist-source/src/hours/review-day.test.ts',
  'libs/qid-source/src/movement/create-movement.test.ts',
];

export default defineConfig(({ mode }) => {
  const test = mode === 'test';
  // Every build in the mode "sandbox" starts one more in the mode "gallery": `galleryPage`.
  const isLocal = test || mode === 'gallery';
  const env = loadEnv(isLocal ? 'sandbox' : mode, import.meta.dirname, '');
  return {
    root: test ? import.meta.dirname : 'app',
    publicDir: `${import.meta.dirname}/app/public`,
    plugins: [
      react(),
      shakableIonic(),
      quickStart(),
      contentSecurity(),
      mode === 'production' && sourceMaps(),
      mode === 'sandbox' && galleryPage(),
    ],
    define: {
      __SETTINGS__: JSON.stringify(settingsFrom(env)),
    },
    resolve: { tsconfigPaths: true, dedupe: ['react', 'react-dom'] },
    css: {
      modules: {
        // Callers of the kit find its parts by these class names.
        generateScopedName: (name, file, css) => {
          const component = file
            .replace(/^.*\//, '')
            .replace(/\.module\.css.*$/, '')
            .toLowerCase();
          const part = name === 'root' ? '' : `${name}__`;
          return `root-module_${component}__${part}${hash(file + css)}`;
        },
      },
    },
    build: {
      // The sandbox's build has a folder of its own, so that it never gets onto a phone.
      outDir: `${import.meta.dirname}/${mode === 'sandbox' ? 'dist-sandbox' : 'dist'}`,
      emptyOutDir: true,
      // The lowest versions that the README promises: no update of a library may bring their phones a white page.
      target: ['es2022', 'ios16', 'chrome91'],
      assetsInlineLimit: 0,
      // One style sheet for the whole app. If each module brought its own, the browser would style the whole page anew
      // whenever one arrives.
      cssCodeSplit: false,
      // What weighs more, such as the maker of PDF files, loads on demand; the start's weight is for `npm run bench`.
      chunkSizeWarningLimit: 1000,
      rolldownOptions: {
        treeshake: {
          moduleSideEffects: [
            { test: /\.css(\?|$)/, sideEffects: true },
            { test: definitions, sideEffects: false },
            // Ionic's packages don't say that unused parts of them can be left out. All but their style sheets can.
            { test: /node_modules\/@ionic\//, sideEffects: false },
          ],
          manualPureFunctions: componentFactories,
        },
      },
    },
    test: {
      environment: 'node',
      setupFiles: 'libs/platform/testing/phone.ts',
      // A busy machine is no fault of the app.
      testTimeout: 30_000,
      hookTimeout: 30_000,
      projects: [
        // Each file has a world of its own, as in a process of its own, but starts five times as fast.
        {
          extends: true,
          test: {
            name: 'usual',
            pool: 'vmThreads',
            include: ['{libs,house,scripts}/**/*.test.{ts,tsx}'],
            exclude: OWN_PROCESS,
          },
        },
        { extends: true, test: { name: 'own process', pool: 'forks', include: OWN_PROCESS } },
      ],
    },
  };
});

function hash(text: string): string {
  let value = 0;
  for (let i = 0; i < text.length; i++) value = (value * 31 + text.charCodeAt(i)) | 0;
  return (value >>> 0).toString(36).slice(0, 5);
}
