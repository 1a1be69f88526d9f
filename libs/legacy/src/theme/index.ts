// Where two rules are equally specific, the later sheet wins.
import './variables.css';
import './overrides.css';
import './fonts.css';
import '@team_tovi/kelpa/styles/base.css';
import '@team_tovi/kelpa/styles/theme.css';
