import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite';

type Chunk = Rolldown.OutputChunk;

/** The file that Vite makes of the shell, libs/legacy/src/App.tsx. The entry asks for it as soon as it runs. */
const SHELL_CHUNK = 'App';

// Tells the browser to make every function ready while the file arrives, not one by one at their first calls.
const COMPILE_HINT = '//# allFunctionsCalledOnLoad\n';

/** In characters. Larger files hold what few users ever open, such as the code that makes PDF files. */
const MAX_LENGTH_FOR_HINT = 400_000;

const getChunks = (bundle: Rolldown.OutputBundle) =>
  Object.values(bundle).filter((it) => it.type === 'chunk');

function withImports(roots: Chunk[], all: Chunk[]): Chunk[] {
  const found = new Set(roots);
  // The loop also comes to what it adds on the way.
  for (const { imports } of found) {
    for (const chunk of all) if (imports.includes(chunk.fileName)) found.add(chunk);
  }
  return [...found];
}

const createLink = (rel: string, file: string, attrs = {}): HtmlTagDescriptor => ({
  tag: 'link',
  attrs: { rel, crossorigin: true, href: `/${file}`, ...attrs },
  injectTo: 'head',
});

/**
 * What every start needs although no chunk imports it directly: the code with which two plugins work in a browser, and
 * the swipe back, which Ionic loads even though the app has it off.
 */
const isLoadedByStart = ({ exports, moduleIds }: Chunk) =>
  exports.includes('createSwipeBackGesture') ||
  moduleIds.some((id) => /@capacitor\/(preferences|network)\/.*\/web\.js$/.test(id));

/** The page of the built app asks at once for all files that a start needs, instead of one file asking for the next. */
export const quickStart = (): Plugin => ({
  name: 'quick-start',
  apply: 'build',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      const chunks = getChunks(bundle);
      // The kit's gallery is a build of its own, without the shell.
      if (!chunks.some(({ name }) => name === SHELL_CHUNK)) return;
      for (const chunk of chunks) {
        if (chunk.code.length >= MAX_LENGTH_FOR_HINT) continue;
        chunk.code = COMPILE_HINT + chunk.code;
        const sourceMap = bundle[`${chunk.fileName}.map`];
        // There each ";" ends a line of the file.
        if (sourceMap?.type === 'asset') {
          sourceMap.source = String(sourceMap.source).replace('"mappings":"', '$&;');
        }
      }
    },
  },
  transformIndexHtml: {
    order: 'post',
    handler(_, { bundle = {}, chunk: entry }) {
      const chunks = getChunks(bundle);
      const shell = chunks.find(({ name }) => name === SHELL_CHUNK);
      if (!entry || !shell || !entry.dynamicImports.includes(shell.fileName)) return [];
      // Vite has the page ask for these already.
      const ofEntry = withImports([entry], chunks);
      const ofShell = withImports([shell], chunks).filter((it) => !ofEntry.includes(it));
      const fonts = ofEntry
        .flatMap(({ viteMetadata }) => [...(viteMetadata?.importedAssets ?? [])])
        .filter((file) => file.endsWith('.woff2'));
      return [
        ...[...ofShell, ...chunks.filter(isLoadedByStart)].map(({ fileName }) =>
          createLink('modulepreload', fileName),
        ),
        ...fonts.map((file) => createLink('preload', file, { as: 'font', type: 'font/woff2' })),
      ];
    },
  },
});
