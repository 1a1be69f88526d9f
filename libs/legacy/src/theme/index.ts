// Where two rules are equally specific, the later sheet wins: so the UI kit's come last. `overrides.css` is only about
// Ionic, and wins by selectors that are more specific.
import './variables.css';
import './overrides.css';
import './fonts.css';
import '@team_tovi/kelpa/styles/base.css';
import '@team_tovi/kelpa/styles/theme.css';
