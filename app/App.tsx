import './page-shell.css';
import Lazy from '@mobile/legacy';

export const App = () => <Lazy />;
