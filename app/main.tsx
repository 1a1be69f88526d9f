import { isNativePhone } from '@mobile/platform';
import { createRoot } from 'react-dom/client';
import { App } from './App';

// A double tap would enlarge the page for good: in the installed app no two fingers can undo it.
const viewport = document.querySelector<HTMLMetaElement>('meta[name="viewport"]');
if (viewport && isNativePhone()) viewport.content += ', maximum-scale=1';

const root = document.getElementById('root');
// An older web view would draw only half of the app. There index.html tells the user what to update.
const isNewEnough = CSS.supports('selector(:has(*))');
if (root && isNewEnough) createRoot(root).render(<App />);
