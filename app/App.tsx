import './page-shell.css';
import Shell from '@mobile/legacy';

export const App = () => <Shell />;
