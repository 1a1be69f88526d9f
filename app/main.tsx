import { isNativePhone } from '@mobile/platform';
import { createRoot } from 'react-dom/client';
import { App } from './App';

// A double tap would enlarge the page for good: in the installed app no two fingers can undo it.
const viewport = document.querySelector<HTMLMetaElement>('meta[name="viewport"]');
if (viewport && isNativePhone()) viewport.content += ', maximum-scale=1';

async function start(root: HTMLElement) {
  if (!CSS.supports('selector(:has(*))')) await import('./older-web-views');
  createRoot(root).render(<App />);
}

const root = document.getElementById('root');
// In a web view that is too old for all of this, index.html tells the user what to update.
const isNewEnough = CSS.supports('aspect-ratio', '1');
if (root && isNewEnough) void start(root);
