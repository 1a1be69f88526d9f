import { createRoot } from 'react-dom/client';
import { App } from './App';

const root = document.getElementById('root');
// An older web view would draw half of the app: there the page itself says what helps.
const isNewEnough = CSS.supports('selector(:has(*))');
if (root && isNewEnough) createRoot(root).render(<App />);
